/*
 * Tests the quote poller with a clock that the tests move and requests that they answer by hand,
 * so responses can arrive late, out of order or not at all. `open` sets up a poller with an
 * interval of 5000 ms and records when each request started.
 */
import { installClock } from '~/platform/clock';
import { SandboxClock } from '../../../../sandbox/world/clock';
import { type ConversionRequest, createQuotePoller } from './createQuotePoller';
import { type TransferQuote } from './useTransfer';

/**
 * Shared by all tests and not reset between them, so times are compared relative to `start`.
 */
const clock = new SandboxClock({ at: 0, held: true });
beforeAll(() => installClock(clock));
afterAll(() => installClock());

/** Creates a poller whose requests are answered by the test. Each quote's ID is its amount. */
function open() {
  const requests: { at: number; amount: string; respond: () => Promise<void>; fail: () => Promise<void> }[] = [];
  const quotes = createQuotePoller(
    ({ amount }) =>
      new Promise<TransferQuote>((resolve, reject) => {
        const quote = { transfer_quote_id: amount } as TransferQuote;
        // Waits until the poller has processed the result.
        const then = (end: () => void) => () => {
          // Promise callbacks run before the next `setImmediate`, so the poller has handled the
          // result once the returned promise resolves.
          end();
          return new Promise<void>((next) => void setImmediate(next));
        };
        requests.push({
          at: clock.now(),
          amount,
          respond: then(() => resolve(quote)),
          fail: then(() => reject(new Error('no'))),
        });
      }),
    5000,
  );
  const setRequest = (amount: string) =>
    quotes.setRequest({ source: 1, destination: 2, currency: 'USD', amount } as ConversionRequest);
  const getQuoteId = () => quotes.snapshot().quote?.transfer_quote_id;
  return { quotes, requests, setRequest, getQuoteId, start: clock.now() };
}

// The answer for '20' arrives at 800 ms, which puts the next refresh at 5800. The answer for '10'
// at 1500 neither replaces the quote nor schedules a refresh. After `stop`, even a pending
// response starts nothing new.
test('refreshes only the latest exchange quote', async () => {
  const { quotes, requests, setRequest, getQuoteId, start } = open();
  setRequest('10');
  clock.forward(500);
  setRequest('20');
  clock.forward(300);
  await requests[1]!.respond();
  clock.forward(700);
  expect(getQuoteId()).toBe('20');
  await requests[0]!.respond();
  clock.forward(6000);
  expect(getQuoteId()).toBe('20');
  expect(requests.map(({ at, amount }) => [at - start, amount])).toEqual([
    [0, '10'],
    [500, '20'],
    [5800, '20'],
  ]);
  quotes.stop();
  await requests[2]!.respond();
  clock.forward(20_000);
  expect(requests).toHaveLength(3);
});

// `failed` stays true while the retry is loading and is reset only by a successful response.
test('clears the exchange quote when the amount changes', async () => {
  const { quotes, requests, setRequest, getQuoteId } = open();
  setRequest('10');
  await requests[0]!.respond();
  setRequest('100');
  expect(quotes.snapshot()).toMatchObject({ isLoading: true, request: { amount: '100' } });
  expect(getQuoteId()).toBeUndefined();
  await requests[1]!.fail();
  clock.forward(5000);
  expect(quotes.snapshot()).toMatchObject({ failed: true, isLoading: true });
  await requests[2]!.respond();
  expect(quotes.snapshot()).toMatchObject({ failed: false, isLoading: false });
  expect(getQuoteId()).toBe('100');
  quotes.setRequest();
  clock.forward(10_000);
  expect(requests).toHaveLength(3);
});

// The 20,000 ms would be enough for four refreshes, but the count stays at 1 until `resume`, which
// fetches without waiting for the interval.
test('fetches a new exchange quote as soon as polling is resumed', async () => {
  const { quotes, requests, setRequest, getQuoteId } = open();
  setRequest('10');
  await requests[0]!.respond();
  quotes.pause();
  clock.forward(20_000);
  expect([getQuoteId(), requests.length]).toEqual(['10', 1]);
  quotes.resume();
  expect([getQuoteId(), requests.length]).toEqual(['10', 2]);
  quotes.stop();
});
