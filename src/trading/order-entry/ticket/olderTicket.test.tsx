/*
 * Runs the older order tickets inside the whole app against a simulated gateway, from pressing a
 * buy button to the order request that is sent. A helper opens a ticket in the wanted design by
 * setting feature flags, and the tests then type into fields, move prices or cause faults through
 * `control`. The expected figures fit a bid of 1.08512, an offer of 1.08527, a conversion rate of
 * 0.92 and a balance of 5000, so changing one of these changes many of them.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { openAppWithFixedPrice, pressButton } from '../../../../test/openTicket';

// Stored data would otherwise carry over from one test to the next.
beforeEach(() => AsyncStorage.clear());

// Enables the current home screen, so that only the ticket uses an older design.
const home = 'enableZelmoMilestone1';
/**
 * The REST margin flag is the only difference between the two designs here.
 */
const flagsByDesign = {
  Vintage: [home, 'enableRestOrderTicketMargin'],
  Legacy: [home],
};

/** Opens a ticket on the buy side, for an account with a balance of 5000. */
async function openOlderTicket(design: keyof typeof flagsByDesign, symbol = 'EURUSD', account = 'Practice EUR') {
  const app = await openAppWithFixedPrice({ flags: flagsByDesign[design], account });
  const { accountId, control } = app;
  // The %BAL values rest on this balance: 69.00 of 5000 is 1.38%.
  control.balance({ account: accountId, balance: 5000 });
  fireEvent.press(within(await screen.findByTestId(symbol)).getByTestId('BUY-BUTTON'));
  await screen.findByText('Volume');
  return {
    ...app,
    /** Returns whether each of the ticket's subscriptions is still open, oldest first. */
    getTicketSubscriptions: () =>
      control
        .calls()
        .flatMap(({ body, open: isOpen }) =>
          (body as { operationName?: string })?.operationName === 'Margin_Ticket_TicketSubscription' ? [isOpen] : [],
        ),
  };
}

const restFlags = ['enableRestOrderTicketMargin', 'enableRestInstrumentsList'];

// Each row holds a description, the expected design and the flags. The last row shows that
// `enableZelmo` by itself doesn't bring up the current design.
test.each([
  ['no feature flags', 'Legacy', []],
  ['the REST flags', 'Vintage', restFlags],
  ['the REST flags and milestone 1', 'Vintage', [...restFlags, 'enableZelmoMilestone1']],
  ['the REST flags and milestone 2', 'current', [...restFlags, 'enableZelmoMilestone2']],
  ['only the flag of the current design', 'Legacy', ['enableZelmo']],
])('with %s enabled, opens the %s order ticket', async (_, expected, flags) => {
  const { control } = await openAppWithFixedPrice({ flags });
  fireEvent.press(within(await screen.findByTestId('EURUSD')).getByTestId('BUY-BUTTON'));
  await screen.findByText('Volume');
  // The current design is recognised by its button group. The other two are told apart by their
  // traffic, since only the Legacy ticket is expected to ask the GraphQL service for its
  // instruments.
  const isCurrent = screen.queryByTestId('ticket-buy-sell-button-group') !== null;
  const isFromService = JSON.stringify(control.calls('/api/graphql')).includes('Margin_Ticket_InstrumentsQuery');
  expect(isCurrent ? 'current' : isFromService ? 'Legacy' : 'Vintage').toBe(expected);
});

const getSubmitButton = (name: string) => screen.getByRole('button', { name });
/**
 * The values come in the order of the field names, so index 1 is the price. The EUR label fits an
 * account in euros.
 */
const getLevelValues = (leg: string) =>
  ['Pips', 'Price', 'EUR', '%BAL'].map((field) => screen.getByLabelText(`${leg}: ${field}`).props.value as string);

test.each(['Vintage', 'Legacy'] as const)(
  'shows the value of a market order in the %s order ticket',
  async (design) => {
    const { waitForTextToDisappear, getOrderRequests, waitForText, type } = await openOlderTicket(design);
    await type('Volume', '0.5');
    // One pip on 0.5 lots is 50,000 × 0.0001 = 5 dollars, or 4.60 EUR at 0.92. The value below
    // uses the middle price: 50,000 × 1.085195 × 0.92 = 49,918.97.
    await waitForText(/4\.60 EUR/);
    await waitForText('49,918.97');
    await pressButton('Buy');
    await screen.findByText('0.5 Lots at market price');
    await pressButton('Confirm');
    await waitForTextToDisappear('Volume');
    // `toEqual` also fails on extra fields with a value, so a market order must carry no price,
    // take profit or stop loss.
    expect(getOrderRequests()).toEqual([
      {
        instrument: 'EURUSD',
        orderType: 'MARKET',
        quantity: 0.5,
        direction: 'LONG',
        fillType: 'FOK',
        executionMode: 'MARKET',
      },
    ]);
  },
);

// Vintage moves 10 pips away from the market: a buy limit is 1.08527 − 0.0010 = 1.08427, a sell
// limit 1.08512 + 0.0010 = 1.08612, and stop orders go the other way. Legacy fills in the offer
// for buying and the bid for selling, whatever the order type.
test.each([
  // Twice the minimum distance from the market, so that the gateway accepts the prices.
  ['Vintage', { Limit: ['1.08427', '1.08612'], Stop: ['1.08627', '1.08412'] }],
  ['Legacy', { Limit: ['1.08527', '1.08512'], Stop: ['1.08527', '1.08512'] }],
] as const)(
  'pressing "Market price" in the %s order ticket fills in a price near the market price',
  async (design, expected) => {
    await openOlderTicket(design);
    // These are digits of the offer, 1.08527. Waiting for them makes sure that a price has arrived
    // before the button needs one.
    await within(screen.getByTestId('BUY-BUTTON')).findByText('52');
    for (const [type, [toBuy, toSell]] of Object.entries(expected)) {
      fireEvent.press(screen.getByText(type));
      for (const [panel, price] of [
        ['BUY-BUTTON', toBuy],
        ['SELL-BUTTON', toSell],
      ] as const) {
        fireEvent.press(screen.getByTestId(panel));
        await pressButton('Market price');
        await waitFor(() => expect(screen.getByLabelText('Price')).toHaveProp('value', price));
      }
    }
  },
);

test('the older ticket gets its take profit and stop loss from a single GraphQL subscription', async () => {
  const { getTicketSubscriptions, forward, waitForTextToDisappear, getOrderRequests, type } =
    await openOlderTicket('Legacy');
  await type('Volume', '0.5');
  fireEvent.press(screen.getByRole('switch', { name: 'Risk Management' }));
  fireEvent.press(await screen.findByRole('checkbox', { name: 'Take Profit' }));
  await type('Take Profit: Pips', '15');
  // 15 pips above 1.08527 is 1.08677, and 15 × 4.60 EUR is 69.00.
  await waitFor(() => expect(getLevelValues('Take Profit')).toEqual(['15', '1.08677', '69.00', '1.38']));
  fireEvent.press(screen.getByRole('checkbox', { name: 'Stop Loss' }));
  await type('Stop Loss: EUR', '46');
  // Here the amount is the input: 46 / 4.60 gives 10 pips, which puts the price at 1.08427.
  await waitFor(() => expect(getLevelValues('Stop Loss')).toEqual(['10', '1.08427', '46.00', '0.92']));
  await waitFor(() => expect(getSubmitButton('Buy')).toBeEnabled());
  // Subscriptions that are already closed are filtered out, so earlier ones may exist as long as a
  // single one is open for both levels.
  expect(getTicketSubscriptions().filter(Boolean)).toHaveLength(1);

  await type('Stop Loss: EUR', '-46');
  await waitFor(() => expect(getSubmitButton('Buy')).toBeDisabled());
  await type('Stop Loss: EUR', '46', 0);
  await forward(1000);
  // The stop loss is an amount, so doubling the volume halves its distance.
  await type('Volume', '1', 0);
  await pressButton('Buy');
  await pressButton('Confirm');
  await waitForTextToDisappear('Volume');
  // One lot makes a pip worth 9.20 EUR, so 46 EUR is now 5 pips, or 1.08477. The take profit was
  // entered in pips and stays at 1.08677.
  expect(getOrderRequests()).toMatchObject([{ quantity: 1, takeProfit: 1.08677, stopLoss: 1.08477 }]);
  // Closing the ticket must also end its subscription.
  await waitFor(() => expect(getTicketSubscriptions().filter(Boolean)).toHaveLength(0));
});

test('keeps a focused take profit price while the market moves, so that the user can type over it', async () => {
  const { control, forward, type } = await openOlderTicket('Legacy');
  await type('Volume', '0.5');
  fireEvent.press(screen.getByRole('switch', { name: 'Risk Management' }));
  for (const leg of ['Take Profit', 'Stop Loss']) {
    fireEvent.press(await screen.findByRole('checkbox', { name: leg }));
    await type(`${leg}: Pips`, '15');
  }
  await waitFor(() => expect(getLevelValues('Take Profit')).toEqual(['15', '1.08677', '69.00', '1.38']));
  await waitFor(() => expect(getLevelValues('Stop Loss')).toEqual(['15', '1.08377', '69.00', '1.38']));

  const price = screen.getByLabelText('Take Profit: Price');
  fireEvent(price, 'focus');
  // Both prices rise by 10 pips. The stop loss isn't focused and follows from 1.08377 to 1.08477,
  // which also proves that the new price has arrived before the focused field is checked.
  control.prices({ hold: [{ instrument: 'EURUSD', bid: 1.08612, offer: 1.08627, conversion: 0.92 }] });
  await forward(500);
  await waitFor(() => expect(getLevelValues('Stop Loss')[1]).toBe('1.08477'));
  expect(price).toHaveProp('value', '1.08677');
  fireEvent(price, 'blur');
  // On blur the field catches up with the market: 1.08627 + 0.0015 = 1.08777.
  await waitFor(() => expect(price).toHaveProp('value', '1.08777'));

  // A focused field still follows changes to the order.
  fireEvent(screen.getByLabelText('Take Profit: EUR'), 'focus');
  await type('Volume', '1');
  // Twice the volume doubles the amount: 15 × 9.20 = 138 EUR, or 2.76% of the balance.
  await waitFor(() => expect(getLevelValues('Take Profit')).toEqual(['15', '1.08777', '138', '2.76']));
});

test('rejects an invalid order price even if it was typed just before submitting', async () => {
  const { control, forward, waitForTextToDisappear, getOrderRequests, waitForText, type } =
    await openOlderTicket('Legacy');
  fireEvent.press(screen.getByTestId('SELL-BUTTON'));
  fireEvent.press(screen.getByText('Limit'));
  await type('Volume', '0.1');
  // The lowest price accepted for this sell limit, 5 pips above the bid of 1.08512. The price
  // typed next is a tenth of a pip too low.
  await type('Price', '1.08562');
  await waitFor(() => expect(getSubmitButton('Sell')).toBeEnabled());
  await type('Price', '1.08561', 0);
  // The button was enabled for the previous price, so the press itself has to lead to a check of
  // the new one.
  await pressButton('Sell');
  fireEvent(screen.getByLabelText('Price'), 'focus');
  await waitForText(/1\.08562 or higher/);
  expect(screen.queryByText('Confirm')).toBeNull();

  // The order can't be confirmed if the service doesn't respond.
  await type('Price', '1.08600');
  await waitFor(() => expect(getSubmitButton('Sell')).toBeEnabled());
  // The subscription endpoint now stays silent, so the last price never gets an answer. After the
  // wait the user can go back, with the typed price kept and no order sent.
  control.fault({ path: '/api/subscriptions', kind: 'mute', times: 9 });
  await type('Price', '1.08601', 0);
  fireEvent.press(getSubmitButton('Sell'));
  await forward(5000);
  await pressButton('Go back');
  await waitForTextToDisappear('Go back');
  expect(screen.getByLabelText('Price')).toHaveProp('value', '1.08601');
  expect(getOrderRequests()).toEqual([]);
});

test('blocks new orders for shares if the account may only close its share positions', async () => {
  const { accountId, control, forward, waitForText, type } = await openOlderTicket(
    'Legacy',
    'AAPL_CFD.US',
    'Practice USD',
  );
  await type('Volume', '1');
  // Checked before the restriction is set, so that the blocked button below can only be its
  // result.
  await waitFor(() => expect(getSubmitButton('Buy')).toBeEnabled());
  control.restrictions({ account: accountId, types: ['CONDITIONALSHARECFDS'] });
  await forward(500);
  await waitForText('Close and modify only');
  // The button is found by its new label, which has taken the place of "Buy".
  expect(getSubmitButton('Close and modify only')).toBeDisabled();
});
