import { openDoor } from '~/trading/data/graphql/door';
import { type Sandbox, startSandbox } from '~sandbox';
import { noon } from '../tradingData';
import { rideOut } from './rideOut';

const ENOUGH_COMPLAINTS = 20;

// The first ride of a test takes other turns of the machine than those that follow, so it doesn't count.
const warmUp = (sandbox: Sandbox) => rideOut(0, sandbox);

/** The tests of the storms in a range like "1-50". Jest gives each file a core, so the seeds stand in several. */
export function rideAll(range: string) {
  const [first = 1, last = first] = range.split('-').map(Number);
  const isReplay = first === last;
  jest.setTimeout(3_600_000);

  let sandbox: Sandbox;
  beforeAll(async () => {
    sandbox = await startSandbox({ held: true, at: noon });
    await openDoor();
  });
  afterAll(() => sandbox.close());

  test(`in storms ${first} to ${last} each wish makes at most one order, and the figures come right again`, async () => {
    await warmUp(sandbox);
    const failures: string[] = [];
    for (let seed = first; seed <= last && failures.length < ENOUGH_COMPLAINTS; seed += 1) {
      const { complaints, story } = await rideOut(seed, sandbox);
      if (isReplay) process.stdout.write(`${story.join('\n')}\n`);
      const news = complaints.map((complaint) => `seed ${seed}: ${complaint}`);
      failures.push(...news);
      // A long ride tells how far it has come.
      if ((seed - first + 1) % 100 === 0) news.push(`Seeds ${first} to ${seed}: ${failures.length} complaints`);
      for (const line of news) process.stdout.write(`${line}\n`);
    }
    expect(failures).toEqual([]);
  });

  test('a storm replays exactly, whatever came before it', async () => {
    await warmUp(sandbox);
    const { story } = await rideOut(first, sandbox);
    await rideOut(first + 1, sandbox);
    expect((await rideOut(first, sandbox)).story).toEqual(story);
  });
}
