import { openDoor } from '~/trading/data/graphql/door';
import { type Sandbox, startSandbox } from '~sandbox';
import { noon } from '../tradingData';
import { rideOut } from './rideOut';

// `npm run storm -- --seeds 10000` sets other seeds, `--seed 17` tells what happened in one.
const [first = 1, last = first] = (process.env.STORM_SEEDS ?? '1-200').split('-').map(Number);
const isReplay = first === last;
const ENOUGH_COMPLAINTS = 20;

jest.setTimeout(3_600_000);

let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await startSandbox({ held: true, at: noon });
  await openDoor();
});
afterAll(() => sandbox.close());
// The first ride of a test takes other turns of the machine than those that follow, so it doesn't count.
const warmUp = () => rideOut(0, sandbox);

test(`in storms ${first} to ${last} each wish makes at most one order, and the figures come right again`, async () => {
  await warmUp();
  const failures: string[] = [];
  for (let seed = first; seed <= last && failures.length < ENOUGH_COMPLAINTS; seed += 1) {
    const { complaints, story } = await rideOut(seed, sandbox);
    if (isReplay) process.stdout.write(`${story.join('\n')}\n`);
    failures.push(...complaints.map((complaint) => `seed ${seed}: ${complaint}`));
  }
  expect(failures).toEqual([]);
});

test('a storm replays exactly, whatever came before it', async () => {
  await warmUp();
  const { story } = await rideOut(first, sandbox);
  await rideOut(first + 1, sandbox);
  expect((await rideOut(first, sandbox)).story).toEqual(story);
});
