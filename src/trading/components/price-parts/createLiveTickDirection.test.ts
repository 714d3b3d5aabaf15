import { PriceMovement } from '~/design-system';
import { connectAppToSandbox, startTestSandbox } from '../../../../test/connectAppToSandbox';
import { priceStore$ } from '../../data/prices/priceStore';
import { createLiveTickDirection } from './createLiveTickDirection';

const { Up, Down, None } = PriceMovement;

/** New price, delay in milliseconds, or whether the screen is focused. */
type Step = { price: number } | { wait: number } | { inUse: boolean };

test.each<[string, Step[], PriceMovement]>([
  ['shows no direction for the initial price', [{ price: 1 }], None],
  ['shows a rise for two seconds', [{ price: 2 }, { wait: 1999 }], Up],
  [
    'does not restart the timer if the price rises again',
    [{ price: 2 }, { wait: 1500 }, { price: 3 }, { wait: 500 }],
    None,
  ],
  [
    'restarts the timer if the price falls after a rise',
    [{ price: 2 }, { wait: 1000 }, { price: 1 }, { wait: 1999 }],
    Down,
  ],
  ['keeps the direction while the screen is not focused', [{ price: 2 }, { inUse: false }, { wait: 5000 }], Up],
  [
    'hides the direction two seconds after the screen regains focus',
    [{ price: 2 }, { inUse: false }, { inUse: true }, { wait: 2000 }],
    None,
  ],
])('%s', async (_, steps, expected) => {
  const { forward } = connectAppToSandbox(await startTestSandbox({ held: true }));
  priceStore$.clear();
  const tickDirection = createLiveTickDirection('EURUSD', 1);
  const stop = tickDirection.subscribe(() => undefined);
  tickDirection.setRunning(true);
  for (const step of steps) {
    if ('price' in step) priceStore$.set('EURUSD', { instrument: 'EURUSD', chartPrice: step.price });
    else if ('wait' in step) await forward(step.wait);
    else tickDirection.setRunning(step.inUse);
  }
  expect(tickDirection.get()).toBe(expected);
  stop();
});
