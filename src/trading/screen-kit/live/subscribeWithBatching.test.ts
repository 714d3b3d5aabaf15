import { installClock } from '~/platform/clock';
import { SandboxClock } from '../../../../sandbox/world/clock';
import { subscribeWithBatching } from './subscribeWithBatching';

jest.unmock('./subscribeWithBatching');

const clock = new SandboxClock({ at: 0, held: true });
beforeAll(() => installClock(clock));
afterAll(() => installClock());
// End the current batch, so that the next test's first change is rendered immediately.
afterEach(() => clock.forward(1000));

/** Subscribes to a test value. `shown` contains all rendered values. */
function subscribeTestValue() {
  const listeners = new Set<() => void>();
  const shown: number[] = [];
  let value = 0;
  const close = subscribeWithBatching(
    (listener) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    () => shown.push(value),
  );
  const change = (next: number) => {
    value = next;
    listeners.forEach((listener) => listener());
  };
  return { shown, change, close };
}

const waitForMicrotasks = () => Promise.resolve();

test('renders frequent changes to a live value in batches without losing the last change', async () => {
  const [bid, ask] = [subscribeTestValue(), subscribeTestValue()];
  bid.change(1);
  ask.change(2);
  expect([bid.shown, ask.shown]).toEqual([[1], [2]]);

  for (let value = 10; value < 60; value += 1) {
    await waitForMicrotasks();
    bid.change(value);
    clock.forward(20);
  }
  await waitForMicrotasks();
  clock.forward(250);
  expect(bid.shown).toHaveLength(5);
  expect(bid.shown.at(-1)).toBe(59);
  expect(ask.shown).toEqual([2]);

  await waitForMicrotasks();
  clock.forward(250);
  bid.change(3);
  expect(bid.shown.at(-1)).toBe(3);
});

test('drops pending changes to a live value when its listener unsubscribes', async () => {
  const [open, closed] = [subscribeTestValue(), subscribeTestValue()];
  open.change(1);
  await waitForMicrotasks();
  open.change(2);
  closed.change(2);
  closed.close();
  clock.forward(250);
  expect([open.shown, closed.shown]).toEqual([[1, 2], []]);
});
