/*
 * Tests that an accordion opens by a press and follows later changes of its `isExpanded` prop.
 * Layout events are simulated, because the test renderer doesn't measure anything.
 */
import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { View } from 'react-native';
import { Accordion, Locale, PembloProvider, Theme } from '../..';
import { type AccordionProps } from './Accordion';

/**
 * The `null` child must not become an item, so the items are `item-0` to `item-2`.
 */
const createAccordion = (props: AccordionProps) => (
  <PembloProvider theme={Theme.Dark} locale={Locale.en}>
    <Accordion headerLabel="Market hours" {...props}>
      {[40, 60, 20].map((height) => (
        <View key={height} style={{ height }} />
      ))}
      {null}
    </Accordion>
  </PembloProvider>
);

/** Simulates the layout event for the collapsible items, which are measured together. */
const fireItemLayout = (item: string, height: number) =>
  fireEvent(screen.getByTestId(item, { includeHiddenElements: true }), 'layout', {
    nativeEvent: { layout: { height } },
  });

const includeHidden = { includeHiddenElements: true };

test('an accordion expands when its header is pressed', async () => {
  const { rerender } = render(createAccordion({ numberOfItemsToRenderWhenCollapsed: 1 }));
  // With one item always visible, the other two collapse together: 60 + 20 = 80.
  fireItemLayout('item-1', 80);
  expect(screen.getByTestId('item-0')).toBeOnTheScreen();
  // Collapsed content stays mounted but is hidden, so default queries would miss it.
  const content = screen.getByTestId('accordion_content', includeHidden);
  expect(content).toHaveStyle({ height: 0 });

  const header = screen.getByRole('button', { name: 'Market hours' });
  await userEvent.press(header);
  expect(header).toBeExpanded();
  expect(content).toHaveStyle({ height: 80 });

  // The prop has been false so far, so it must become true before false counts as a change that
  // closes the accordion.
  rerender(createAccordion({ numberOfItemsToRenderWhenCollapsed: 1, isExpanded: true }));
  rerender(createAccordion({ numberOfItemsToRenderWhenCollapsed: 1, isExpanded: false }));
  expect(content).toHaveStyle({ height: 0 });
});
