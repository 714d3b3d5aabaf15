import { PriceMovement } from '~/design-system';
import { connectAppToSandbox, startTestSandbox } from '../../../../test/connectAppToSandbox';
import { priceStore$ } from '../../data/prices/priceStore';
import { createLiveTickDirection } from './createLiveTickDirection';

const { Up, Down, None } = PriceMovement;

/** A new price, some milliseconds that pass, or the screen coming into use and going out of it. */
type Step = { price: number } | { wait: number } | { inUse: boolean };

test.each<[string, Step[], PriceMovement]>([
  ['the price of the page is no tick', [{ price: 1 }], None],
  ['a rise shows for two seconds', [{ price: 2 }, { wait: 1999 }], Up],
  ['a second rise does not prolong it', [{ price: 2 }, { wait: 1500 }, { price: 3 }, { wait: 500 }], None],
  ['a fall begins anew', [{ price: 2 }, { wait: 1000 }, { price: 1 }, { wait: 1999 }], Down],
  ['it stays while the screen is not in use', [{ price: 2 }, { inUse: false }, { wait: 5000 }], Up],
  ['and ends two seconds after its return', [{ price: 2 }, { inUse: false }, { inUse: true }, { wait: 2000 }], None],
])('the mark of a tick: %s', async (_, steps, expected) => {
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
