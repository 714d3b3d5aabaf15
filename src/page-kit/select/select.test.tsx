/*
 * Tests the select together with its provider, from pressing the header to the reported selection,
 * and separately the function that limits the drawer's height. MonthSelect stores the selection as
 * a real parent would and prints it in the header with "open" or "shut", so the tests can read the
 * outcome from one text.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Theme, ThemeProvider } from '~/design-system/funding-ui-kit';
import { ResponsiveSelect, type ResponsiveSelectProps } from './ResponsiveSelect';
import { SelectProvider } from './SelectProvider';
import { drawerHeight } from './selectState';

const message = (id: string, defaultMessage = id) => ({ id, defaultMessage });

// Small requests are raised to 250, and large ones are cut to 70% of the window: 0.7 * 700 = 490
// and 0.7 * 300 = 210. The comparison is approximate because such products may not be exact.
test.each([
  [0, 700, 250],
  [190, 700, 250],
  [470, 700, 470],
  [550, 700, 490],
  [200, 300, 250],
  [550, 300, 210],
])(
  'for a requested height of %d px and a window height of %d px, returns a drawer height of %d px',
  (requested, layout, height) => expect(drawerHeight(requested, layout)).toBeCloseTo(height),
);

const labels = { cancel: message('common.cancel'), clear: message('clear', 'Clear'), apply: message('apply', 'Apply') };
const options = ['Jan', 'Feb', 'Mar'].map((month) => ({ label: month, value: month, disabled: month === 'Mar' }));

/**
 * The props are spread last, so a test can override any of the defaults.
 */
function MonthSelect(props: Partial<ResponsiveSelectProps>) {
  const [chosen, setChosen] = useState<string[]>(['Jan']);
  return (
    <ThemeProvider theme={Theme.Dark}>
      <SelectProvider>
        <ResponsiveSelect
          options={options}
          selectedValues={chosen}
          onSelection={setChosen}
          headerRenderer={(isOpen) => <Text>{`${chosen.join(' ') || 'none'} ${isOpen ? 'open' : 'shut'}`}</Text>}
          drawerTitle="Months"
          labels={labels}
          {...props}
        />
      </SelectProvider>
    </ThemeProvider>
  );
}
const pressText = (text: string) => fireEvent.press(screen.getByText(text));

test('on phones, shows the options of a select list in a drawer', () => {
  render(<MonthSelect />);
  pressText('Jan shut');
  const [drawer] = screen.UNSAFE_getAllByProps({ role: 'dialog' });
  // Three options request 70 + 3 * 40 = 190 pixels, which is raised to the minimum of 250.
  expect(StyleSheet.flatten(drawer?.props.style)).toMatchObject({ height: 250 });
  // Mar is disabled, so the selection stays Jan. The header reads "shut" even with the drawer
  // open, and it is the following press on Feb that shows the drawer is still there.
  pressText('Mar');
  expect(screen.getByText('Jan shut')).toBeOnTheScreen();
  pressText('Feb');
  expect(screen.getByText('Feb shut')).toBeOnTheScreen();
});

test('in a multi-select list, reports the selected options only after "Apply" is pressed', () => {
  render(<MonthSelect multiSelect closeOnSelect={false} drawerClearOption />);
  pressText('Jan shut');
  pressText('Feb');
  // Dismisses the drawer without "Apply", which must discard the draft [Jan, Feb].
  fireEvent(screen.getByTestId('drawer_backdrop', { includeHiddenElements: true }), 'responderRelease');
  expect(screen.getByText('Jan shut')).toBeOnTheScreen();
  pressText('Jan shut');
  // Adds Feb only if the draft started again from Jan. A leftover draft would lose Feb here, and
  // the header would not end up as "Jan Feb".
  pressText('Feb');
  pressText('Apply');
  expect(screen.getByText('Jan Feb shut')).toBeOnTheScreen();
  pressText('Jan Feb shut');
  pressText('Clear');
  pressText('Apply');
  expect(screen.getByText('none shut')).toBeOnTheScreen();
});

test('with selectAlways, shows an option list below its header instead of in a drawer, even on phones', () => {
  render(<MonthSelect selectAlways />);
  pressText('Jan shut');
  // The header can say "open" here because the provider reports the open state for selects that
  // don't use the drawer.
  expect(screen.getByText('Jan open')).toBeOnTheScreen();
  expect(screen.queryByTestId('drawer-select')).toBeNull();
});
