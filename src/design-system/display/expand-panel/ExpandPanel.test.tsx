import { render, screen, userEvent } from '@testing-library/react-native';
import { ExpandPanel, Locale, PembloProvider, Text, Theme } from '../..';

test('an expandable panel stays closed until its parent component expands it', async () => {
  const onChange = jest.fn();
  const createPanel = (expanded: boolean) => (
    <PembloProvider theme={Theme.Dark} locale={Locale.en}>
      <ExpandPanel header="Expiry" height={60} expanded={expanded} onChange={onChange}>
        <Text>One day</Text>
      </ExpandPanel>
    </PembloProvider>
  );
  const { rerender } = render(createPanel(false));
  await userEvent.press(screen.getByRole('switch', { name: 'Expiry' }));
  expect(onChange.mock.calls).toEqual([[true]]);
  expect(screen.queryByText('One day')).toBeNull();
  rerender(createPanel(true));
  expect(screen.getByText('One day')).toBeOnTheScreen();
});
