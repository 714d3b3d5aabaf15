/*
 * Registers two jest tests that share one sandbox, started before them and closed after them. The
 * first runs seed after seed until the range ends or enough violations have piled up, and fails if
 * it has collected one. The second checks that a seed replays identically.
 */
import { type Sandbox, startSandbox, wednesdayNoon } from '~sandbox';

const MAX_VIOLATIONS = 20;

type RunFaultTest = (seed: number, sandbox: Sandbox) => Promise<{ violations: string[]; eventLog: string[] }>;

/** Defines the tests for a range of seeds, such as "1-50". `expectation` describes what they check. */
export function defineFaultTests(
  range: string,
  expectation: string,
  runFaultTest: RunFaultTest,
  prepare?: () => Promise<unknown>,
) {
  // For "51-100", first is 51 and last is 100; "17" sets both to 17, which also prints the event
  // log.
  const [first = 1, last = first] = range.split('-').map(Number);
  const isReplay = first === last;
  jest.setTimeout(3_600_000);

  let sandbox: Sandbox;
  beforeAll(async () => {
    sandbox = await startSandbox({ held: true, at: wednesdayNoon });
    await prepare?.();
  });
  afterAll(() => sandbox.close());

  // The first run is a warm-up, because its timing is different.
  const warmUp = () => runFaultTest(first, sandbox);

  test(`handles random server faults (seeds ${first} to ${last}) so that ${expectation}`, async () => {
    await warmUp();
    const failures: string[] = [];
    // The limit is checked between seeds, so the final one can push the list past 20.
    for (let seed = first; seed <= last && failures.length < MAX_VIOLATIONS; seed += 1) {
      const { violations, eventLog } = await runFaultTest(seed, sandbox);
      if (isReplay) process.stdout.write(`${eventLog.join('\n')}\n`);
      const newLines = violations.map((violation) => `seed ${seed}: ${violation}`);
      failures.push(...newLines);
      // Reports the progress of long runs.
      if ((seed - first + 1) % 100 === 0) newLines.push(`Seeds ${first} to ${seed}: ${failures.length} violations`);
      for (const line of newLines) process.stdout.write(`${line}\n`);
    }
    expect(failures).toEqual([]);
  });

  test('a random fault test with the same seed always produces the same events', async () => {
    await warmUp();
    const { eventLog } = await runFaultTest(first, sandbox);
    // A different seed in between exposes state that a run leaves behind in the shared sandbox.
    await runFaultTest(first + 1, sandbox);
    expect((await runFaultTest(first, sandbox)).eventLog).toEqual(eventLog);
  });
}
