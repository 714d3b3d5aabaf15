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

/** Items tell their height together: those that always show, and the others. */
const measure = (item: string, height: number) =>
  fireEvent(screen.getByTestId(item, { includeHiddenElements: true }), 'layout', {
    nativeEvent: { layout: { height } },
  });

test('with one item kept, it is 40 high closed and 120 open; the header and its owner open it', async () => {
  const { rerender } = render(draw({ numberOfItemsToRenderWhenCollapsed: 1 }));
  measure('item-0', 40);
  measure('item-1', 80);
  const content = screen.getByTestId('accordion_content');
  expect(content).toHaveStyle({ height: 40 });

  const header = screen.getByRole('button', { name: 'Market hours' });
  await userEvent.press(header);
  expect(header).toBeExpanded();
  expect(content).toHaveStyle({ height: 120 });

  rerender(draw({ numberOfItemsToRenderWhenCollapsed: 1, isExpanded: true }));
  rerender(draw({ numberOfItemsToRenderWhenCollapsed: 1, isExpanded: false }));
  expect(content).toHaveStyle({ height: 40 });
});

test('without items that stay it is closed to its header', () => {
  render(draw({}));
  measure('item-0', 120);
  expect(screen.getByTestId('accordion_content')).toHaveStyle({ height: 0 });
});
