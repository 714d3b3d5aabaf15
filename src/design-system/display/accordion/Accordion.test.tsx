import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { View } from 'react-native';
import { Accordion, Locale, PembloProvider, Theme } from '../..';
import { type AccordionProps } from './Accordion';

const draw = (props: AccordionProps) => (
  <PembloProvider theme={Theme.Dark} locale={Locale.en}>
    <Accordion headerLabel="Market hours" {...props}>
      {[40, 60, 20].map((height) => (
        <View key={height} style={{ height }} />
      ))}
      {null}
    </Accordion>
  </PembloProvider>
);

/** The items that fold away tell their height together. */
const measure = (item: string, height: number) =>
  fireEvent(screen.getByTestId(item, { includeHiddenElements: true }), 'layout', {
    nativeEvent: { layout: { height } },
  });

const everything = { includeHiddenElements: true };

test('with one item kept, the others fold away; the header and its owner open it', async () => {
  const { rerender } = render(draw({ numberOfItemsToRenderWhenCollapsed: 1 }));
  measure('item-1', 80);
  expect(screen.getByTestId('item-0')).toBeOnTheScreen();
  const content = screen.getByTestId('accordion_content', everything);
  expect(content).toHaveStyle({ height: 0 });

  const header = screen.getByRole('button', { name: 'Market hours' });
  await userEvent.press(header);
  expect(header).toBeExpanded();
  expect(content).toHaveStyle({ height: 80 });

  rerender(draw({ numberOfItemsToRenderWhenCollapsed: 1, isExpanded: true }));
  rerender(draw({ numberOfItemsToRenderWhenCollapsed: 1, isExpanded: false }));
  expect(content).toHaveStyle({ height: 0 });
});
