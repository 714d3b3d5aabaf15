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

test('forwarding runs what falls due at its own time, also what was planned on the way', () => {
  clock.every(100, recordRunTime);
  clock.at(start + 150, () => clock.at(start + 160, recordRunTime));
  clock.forward(250);
  expect(runTimes).toEqual([100, 160, 200]);
  expect(clock.now()).toBe(start + 250);
});

test('a jump runs the missed turns as one, and what repeats goes on from there, after a jump back too', () => {
  clock.every(100, recordRunTime);
  clock.set(start + 1050);
  expect(runTimes).toEqual([1050]);
  clock.forward(100);
  clock.set(start - 5000);
  clock.forward(100);
  expect(runTimes).toEqual([1050, 1150, -4900]);
});

test('what was ended does not run, even when it ends itself', () => {
  const cancel = clock.every(100, () => {
    recordRunTime();
    cancel();
  });
  clock.at(start + 50, recordRunTime)();
  clock.forward(1000);
  expect(runTimes).toEqual([100]);
});

test('released, it follows the machine from where it was held', async () => {
  const passed = new Promise<number>((resolve) => clock.at(start + 20, () => resolve(clock.now() - start)));
  clock.release();
  expect(await passed).toBe(20);
});
