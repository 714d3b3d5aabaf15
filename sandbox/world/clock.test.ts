/*
 * Checks when SandboxClock runs one-off and repeated tasks. The clock is held at `start` before
 * each test, and run times are relative to it.
 */
import { SandboxClock } from './clock';

const start = 1_000_000;
let clock: SandboxClock;
let runTimes: number[];

beforeEach(() => {
  clock = new SandboxClock();
  clock.hold();
  clock.set(start);
  runTimes = [];
});
afterEach(() => clock.stop());

const recordRunTime = () => runTimes.push(clock.now() - start);

test('runs each task at its scheduled time when the clock is moved forward', () => {
  clock.every(100, recordRunTime);
  clock.at(start + 150, () => clock.at(start + 160, recordRunTime));
  clock.forward(250);
  expect(runTimes).toEqual([100, 160, 200]);
  expect(clock.now()).toBe(start + 250);
});

test('runs a repeated task only once if the clock jumps over several repetitions', () => {
  clock.every(100, recordRunTime);
  clock.set(start + 1050);
  expect(runTimes).toEqual([1050]);
  clock.forward(100);
  // Moving back pulls the next repetition from 1250 to -5000 + 100 = -4900.
  clock.set(start - 5000);
  clock.forward(100);
  expect(runTimes).toEqual([1050, 1150, -4900]);
});

test('does not run a repeated task again after it has cancelled itself', () => {
  const cancel = clock.every(100, () => {
    recordRunTime();
    // The repetition at 200 is already queued here, so cancelling must remove it.
    cancel();
  });
  clock.at(start + 50, recordRunTime)();
  clock.forward(1000);
  expect(runTimes).toEqual([100]);
});

test('a frozen clock continues from the same time when it is released', async () => {
  // Exactly 20 despite the real timer, because `now` returns the task's scheduled time while it
  // runs.
  const passed = new Promise<number>((resolve) => clock.at(start + 20, () => resolve(clock.now() - start)));
  clock.release();
  expect(await passed).toBe(20);
});
