/*
 * Checks the two formatters with tables of values, then walks through the app from the overview to
 * a full list and on to the ticket. The walk makes one save of a favourite fail, to show that the
 * star is reverted and that a later attempt succeeds.
 */
import { fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { pressButton } from '../../../../test/openTicket';
import { openTradingApp } from '../../../../test/openTradingApp';
import { TextVariant } from '~/design-system';
import { formatDailyChange, formatMoverChange } from './formatPriceChange';

// Zero is the boundary case: it takes the plus sign and the success colour.
test.each([
  [4.21, '+4.21%', TextVariant.Success],
  [-3.87, '–3.87%', TextVariant.Error],
  [0, '+0.00%', TextVariant.Success],
])('displays a price change of %p percent as "%s"', (percent, text, variant) =>
  expect(formatMoverChange(percent)).toEqual({ text, variant }),
);

// The figures are rounded, -12.4 to 12 and -0.113 to 0.11, and unlike above an unchanged price
// gets the secondary colour.
test.each([
  [{ pips: -12.4, percentage: -0.113, movement: 'DOWN' }, '–12', '–0.11', TextVariant.Error],
  [{ pips: 0, percentage: 0, movement: 'NONE' }, '+0', '+0.00', TextVariant.Secondary],
] as const)('displays the daily price change %p with a plus or minus sign', (change, pips, percentage, variant) =>
  expect(formatDailyChange(change)).toEqual({ pips, percentage, variant }),
);

test("removes an instrument's star if it cannot be saved as a favourite", async () => {
  const { control, forward } = await openTradingApp();
  // Moves the app on by 250 before each check, so that pending work can finish between attempts.
  const waitUntil = (check: () => void) =>
    waitFor(async () => {
      await forward(250);
      check();
    });
  fireEvent.press(await screen.findByText('Labs'));
  await pressButton("Traders' sentiment");
  // The card has no label of its own, so its accessible name is made of its texts and only the
  // beginning, its title, is matched.
  const card = await screen.findByRole('button', { name: /^Most active/ });
  expect(within(card).getByText('38%')).toBeOnTheScreen();
  expect(within(card).getByText('62%')).toBeOnTheScreen();
  expect(screen.getByText('+4.21%')).toBeOnTheScreen();
  expect(screen.getByText('–3.87%')).toBeOnTheScreen();
  expect(screen.getByText(/sample figures, not market data/)).toBeOnTheScreen();

  fireEvent.press(card);
  const getStar = () => screen.getByRole('button', { name: 'AUD/USD: Favourites' });
  await waitUntil(() => expect(getStar()).toBeOnTheScreen());
  const favourites = '*/favourites';
  // Makes the next save fail. The fault is never cleared here, so the second press below relies on
  // it applying to one request only.
  control.fault({ path: favourites, method: 'PUT', kind: 'status', status: 500 });
  fireEvent.press(getStar());
  // The star must be selected at once, before the save has been answered; the failure then takes
  // it back.
  expect(getStar()).toBeSelected();
  await waitUntil(() => expect(screen.getByText('Your favourites could not be saved')).toBeOnTheScreen());
  expect(getStar()).not.toBeSelected();
  expect(screen.queryByText('Added to your watchlist')).toBeNull();

  // Same press without the failure: now the success message has to appear.
  fireEvent.press(getStar());
  await waitUntil(() => expect(screen.getByText('Added to your watchlist')).toBeOnTheScreen());
  await pressButton('Euro vs US Dollar');
  await screen.findByRole('button', { name: /^BUY/ });
});
