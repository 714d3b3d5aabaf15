/*
 * Covers which segment is selected, what a press reports and where the bubble goes. Most tests
 * render through show, which returns the onChange mock and leaves the selection fixed; the bubble
 * test uses an owner with state, since the bubble moves only when selectedIndex changes.
 */
import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { type ReactTestInstance } from 'react-test-renderer';
import {
  Locale,
  PembloProvider,
  SegmentedControl,
  type SegmentedControlProps,
  SegmentedControlState,
  Theme,
} from '../..';

/**
 * Mixes a plain string with objects to cover both forms of an option.
 */
const options = [
  'Market',
  { label: 'Limit', state: SegmentedControlState.Disabled },
  { label: 'Stop', state: SegmentedControlState.Selected },
];

const show = (props: Partial<SegmentedControlProps>) => {
  const onChange = jest.fn();
  render(
    <PembloProvider theme={Theme.Dark} locale={Locale.en}>
      <SegmentedControl options={options} onChange={onChange} testID="type" {...props} />
    </PembloProvider>,
  );
  return onChange;
};

const getSelectedSegment = () => screen.queryByRole('radio', { checked: true });

test('a segmented control reports a pressed segment without selecting it', async () => {
  const onChange = show({});
  for (const name of ['Market', 'Limit', 'Stop']) await userEvent.press(screen.getByRole('radio', { name }));
  // Limit is disabled, so index 1 is not reported.
  expect(onChange.mock.calls).toEqual([[0], [2]]);
  // Without a selectedIndex the default 0 applies, so the Selected state of Stop is ignored.
  expect(getSelectedSegment()).toHaveAccessibleName('Market');
});

test.each([
  ['the selected state if the selected index is null', null, 'type_segment2_active'],
  ['the selected index, even if another segment has the selected state', 1, 'type_segment1_active'],
])('a segmented control selects the segment with %s', (_, selectedIndex, testID) => {
  show({ selectedIndex });
  expect(screen.getByTestId(testID)).toBeOnTheScreen();
});

test('moves the highlight of a segmented control to the selected segment', async () => {
  const Owner = () => {
    const [selected, setSelected] = useState(0);
    return <SegmentedControl options={['A', 'B']} selectedIndex={selected} onChange={setSelected} testID="view" />;
  };
  render(
    <PembloProvider theme={Theme.Dark} locale={Locale.en}>
      <Owner />
    </PembloProvider>,
  );
  // Simulates the layout event of a segment. The x of 4.5 is the track padding of 1.5 plus the
  // segment margin of 3.
  const measure = (index: number) =>
    fireEvent(screen.getByTestId(`view_segment${index}`), 'layout', {
      nativeEvent: { layout: { x: 4.5 + index * 100, width: 94 } },
    });
  // Keeps only host elements, whose type is a string, so that components wrapping the bubble
  // aren't counted as well.
  const isBubble = ({ type, props }: ReactTestInstance) =>
    typeof type === 'string' && StyleSheet.flatten(props.style)?.position === 'absolute';
  const bubbles = () => screen.getByTestId('view').findAll(isBubble);
  measure(0);
  // The bubble waits until both segments have been measured.
  expect(bubbles()).toHaveLength(0);
  measure(1);
  expect(bubbles()[0]).toHaveStyle({ width: 94, transform: [{ translateX: 3 }] });
  await userEvent.press(screen.getByRole('radio', { name: 'B' }));
  // The second segment is at 104.5, and subtracting the padding of 1.5 gives 103.
  expect(bubbles()[0]).toHaveStyle({ width: 94, transform: [{ translateX: 103 }] });
});

test('a segmented control selects no segment if the selected index is out of range', () => {
  // Only null or undefined is replaced by another index, so -1 stays and matches no segment.
  show({ selectedIndex: -1 });
  expect(getSelectedSegment()).toBeNull();
});
