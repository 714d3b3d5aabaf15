import { installClock } from '~/platform/clock';
import { SandboxClock } from '../../../../sandbox/world/clock';
import { type ConversionRequest, createQuotePoller } from './createQuotePoller';
import { type TransferQuote } from './useTransfer';

const clock = new SandboxClock({ at: 0, held: true });
beforeAll(() => installClock(clock));
afterAll(() => installClock());

/** Each question is answered when the test says so; the quote has the amount as its id. */
function open() {
  const asked: { at: number; amount: string; answer: () => Promise<void>; fail: () => Promise<void> }[] = [];
  const quotes = createQuotePoller(
    ({ amount }) =>
      new Promise<TransferQuote>((resolve, reject) => {
        const quote = { transfer_quote_id: amount } as TransferQuote;
        // The answer has been heard when the present turn is over.
        const then = (end: () => void) => () => {
          end();
          return new Promise<void>((next) => void setImmediate(next));
        };
        asked.push({
          at: clock.now(),
          amount,
          answer: then(() => resolve(quote)),
          fail: then(() => reject(new Error('no'))),
        });
      }),
    5000,
  );
  const want = (amount: string) =>
    quotes.want({ source: 1, destination: 2, currency: 'USD', amount } as ConversionRequest);
  const shown = () => quotes.snapshot().quote?.transfer_quote_id;
  return { quotes, asked, want, shown, start: clock.now() };
}

test('only the answer to the last question counts, and one question follows it', async () => {
  const { quotes, asked, want, shown, start } = open();
  want('10');
  clock.forward(500);
  want('20');
  clock.forward(300);
  await asked[1]!.answer();
  clock.forward(700);
  expect(shown()).toBe('20');
  await asked[0]!.answer();
  clock.forward(6000);
  expect(shown()).toBe('20');
  expect(asked.map(({ at, amount }) => [at - start, amount])).toEqual([
    [0, '10'],
    [500, '20'],
    [5800, '20'],
  ]);
  quotes.stop();
  await asked[2]!.answer();
  clock.forward(20_000);
  expect(asked).toHaveLength(3);
});

test('another wish clears the quote at once, and a failure until the next answer', async () => {
  const { quotes, asked, want, shown } = open();
  want('10');
  await asked[0]!.answer();
  want('100');
  expect(quotes.snapshot()).toMatchObject({ asking: true, wish: { amount: '100' } });
  expect(shown()).toBeUndefined();
  await asked[1]!.fail();
  clock.forward(5000);
  expect(quotes.snapshot()).toMatchObject({ failed: true, asking: true });
  await asked[2]!.answer();
  expect(quotes.snapshot()).toMatchObject({ failed: false, asking: false });
  expect(shown()).toBe('100');
  quotes.want();
  clock.forward(10_000);
  expect(asked).toHaveLength(3);
});

test('while paused the quote stays as it is; then it is renewed at once', async () => {
  const { quotes, asked, want, shown } = open();
  want('10');
  await asked[0]!.answer();
  quotes.pause();
  clock.forward(20_000);
  expect([shown(), asked.length]).toEqual(['10', 1]);
  quotes.resume();
  expect([shown(), asked.length]).toEqual(['10', 2]);
  quotes.stop();
});
