/*
 * Sends stream messages through `handlePortfolioUpdates` and checks the toasts and the number of
 * `invalidateQueries` calls that result. `sendMessages` handles the messages one after another
 * with a new query client, presses each toast as soon as it appears, and finally moves the clock
 * forward so that the delayed reload runs. The held clock is installed before the tests, because
 * the age of an event and the reload delay both depend on it.
 */
import { QueryClient } from '@tanstack/react-query';
import { Locale, OrderStatus } from '~/design-system';
import { createLocaleRecord } from '~/design-system/foundations/locale/localeRecord';
import { translations } from '~/trading/translations';
import { SandboxClock } from '../../../../sandbox/world/clock';
import { installClock } from '~/platform/clock';
import { type InstrumentDetails } from '../instruments/InstrumentDetails';
import { type InstrumentsService } from '../instruments/InstrumentsService';
import { type StreamMessage } from '../streams/StreamEvents';
import { handlePortfolioUpdates, type PortfolioEventData } from './handlePortfolioUpdates';

/**
 * Time stands still at 1,000,000 ms, so an `executionTime` of 999,000 is one second old. One of
 * 760,000 is 240,000 ms old, which exceeds the display window of 180,000 ms.
 */
const clock = new SandboxClock({ at: 1_000_000, held: true });
beforeAll(() => installClock(clock));
afterAll(() => installClock());

/**
 * Rejects every other ID, so the euro cases cover the fallback to the raw ID and the default
 * precision.
 */
const instruments = {
  getInstruments: async ([id]: string[]) =>
    id === 'AAPL_CFD.US'
      ? [{ id, name: 'Apple', displayPrecision: 2 } as InstrumentDetails]
      : Promise.reject(new Error()),
} as unknown as InstrumentsService;

async function sendMessages(messages: StreamMessage<PortfolioEventData>[], isSpot = false) {
  const cache = new QueryClient();
  const invalidate = jest.spyOn(cache, 'invalidateQueries');
  const toasts: [string, string, number?][] = [];
  for (const message of messages) {
    await handlePortfolioUpdates(message, {
      ...createLocaleRecord(Locale.en, [translations]),
      showToast: (text, { severity, onPress }) => {
        let openedTab: number | undefined;
        // Set again for each toast, so that a press writes to the `openedTab` of this toast. It
        // stays undefined if the toast has no `onPress`.
        navigate.mockImplementation((_route, { selectedIndex }) => (openedTab = selectedIndex));
        onPress?.();
        toasts.push(openedTab === undefined ? [text, severity] : [text, severity, openedTab]);
      },
      isSpot,
      navigation: { navigate },
      cache,
      instruments,
    });
  }
  // Equals the reload delay. Without this step, the timer would not run on the held clock and the
  // count would be 0.
  clock.forward(50);
  return { toasts, refetchCount: invalidate.mock.calls.length };
}
const navigate = jest.fn();

const apple = { instrument: 'AAPL_CFD.US', direction: 'LONG', quantity: 10, price: 12.5 } as const;
const euro = { instrument: 'EURUSD', direction: 'SHORT', quantity: 0.5, price: 1.23456 } as const;

test.each<[string, StreamMessage<PortfolioEventData>, [string, string, number?][]]>([
  [
    'a placed order',
    { type: 'OrderAdd', data: { ...apple, type: 'LIMIT' } },
    [['Buy Limit Apple 10 Share CFDs @12.50 - Order placed', 'Success', 1]],
  ],
  [
    'a fill of an unknown instrument',
    { type: 'TransactionAdd', data: { ...euro, type: 'MARKET_CLOSE', executionTime: 999_000 } },
    [['Sell EURUSD 0.5 Lots - Order executed @ 1.23456', 'Success', 4]],
  ],
  [
    'a rejected order',
    { type: 'OrderDelete', data: { ...euro, type: 'MARKET', status: OrderStatus.REJECTED } },
    [['Sell EURUSD 0.5 Lots - Order rejected', 'Error', 4]],
  ],
  ['a filled order', { type: 'OrderDelete', data: { ...euro, type: 'MARKET', status: OrderStatus.FILLED } }, []],
  [
    'an order placed four minutes ago',
    { type: 'OrderAdd', data: { ...euro, type: 'LIMIT', executionTime: 760_000 } },
    [],
  ],
])('reloads the portfolio after the server reports %s', async (_name, message, expected) => {
  const { toasts, refetchCount } = await sendMessages([message]);
  expect(toasts).toEqual(expected);
  expect(refetchCount).toBe(1);
});

// No time passes between the messages: the first one schedules the reload, and the other two find
// it already scheduled.
test('reloads the portfolio only once after several events about the same executed order', async () => {
  const { refetchCount } = await sendMessages([
    { type: 'OrderDelete', data: { ...euro, status: OrderStatus.FILLED } },
    { type: 'TradeAdd', data: euro },
    { type: 'TransactionAdd', data: { ...euro, type: 'MARKET_OPEN' } },
  ]);
  expect(refetchCount).toBe(1);
});
