import { type Fault } from '~sandbox';
import { createSeededRandom } from '../../sandbox/world/random';
import { type ListSources } from './ListReaders';

/** Action that the simulated user wants to perform once during a test. */
export type OrderIntent = {
  id: number;
  kind: 'buy' | 'limit' | 'reduce' | 'cancel' | 'levels' | 'distance';
  /** How many times the user presses the confirm button, all in the same frame. */
  taps: number;
};

/** Time that the user takes to accept a confirmation. */
export const CONFIRMATION_DELAY_MS = 500;

export type ScenarioEvent = { at: number } & (
  | { fault: Fault }
  | { refusedTokens: true }
  | { account: string }
  | { intent: OrderIntent }
  /** The user places a pending order on another device. The order is never filled. */
  | { orderOnOtherDevice: { account: string; quantity: number } }
  | { marketsOpen: boolean }
);

export type FaultScenario = {
  events: ScenarioEvent[];
  /** Data source of each list. */
  listSources: ListSources;
  /** Number of read requests that fail right after each order. */
  failingReads: number;
  /** Time after which there are no more faults, in milliseconds. */
  durationMs: number;
};

/** One of these accounts holds coins. */
export const testedAccounts = ['Practice USD', 'Practice EUR', 'Practice Crypto'] as const;

const booleans = [true, false];
const streamPaths = ['updates', 'portfolio/stream', 'prices/stream', 'instruments/stream', '*'];
const writeMethods = ['POST', 'PUT', 'DELETE'];
const readPaths = ['trades', 'orders', 'instruments/extended', '*'];

/** Creates a random scenario with 5 to 10 faults within 40 to 150 seconds, while the user keeps trading. */
export function createFaultScenario(seed: number): FaultScenario {
  const random = createSeededRandom(seed, 'storm');
  const randomInteger = (min: number, max: number) => min + Math.floor(random() * (max - min + 1));
  const pickOne = <Value>(values: readonly Value[]): Value => values[randomInteger(0, values.length - 1)]!;

  const durationMs = randomInteger(40, 150) * 1000;
  const randomTime = () => randomInteger(1, durationMs / 250 - 8) * 250;
  const createMany = <Value>(count: number, create: (index: number) => Value) =>
    Array.from({ length: count }, (_, i) => create(i));

  const orderIntents = createMany(randomInteger(3, 6), (id) => ({
    at: randomTime(),
    intent: {
      id,
      kind: pickOne(['buy', 'buy', 'limit', 'reduce', 'cancel', 'levels', 'distance'] as const),
      taps: randomInteger(1, 2),
    },
  }));
  const faultEvents = createMany(randomInteger(5, 10), () => ({
    at: randomTime(),
    ...pickOne(faultGenerators)({ randomInteger, pickOne }),
  }));
  const events: ScenarioEvent[] = [
    ...faultEvents,
    ...orderIntents,
    // Places orders on another device, in most cases right after a fault.
    ...createMany(randomInteger(2, 4), (count) => ({
      at: pickOne([randomTime(), pickOne(faultEvents).at + 250, pickOne(faultEvents).at + 250]),
      orderOnOtherDevice: { account: pickOne(testedAccounts), quantity: 0.51 + count / 100 },
    })),
    // Switches accounts, sometimes right after an order was accepted.
    ...createMany(randomInteger(0, 2), () => ({
      at: pickOne([randomTime(), pickOne(orderIntents).at + CONFIRMATION_DELAY_MS]),
      account: pickOne(testedAccounts),
    })),
    // Closes the markets. The values then no longer change, so the app has to show the last ones that were sent.
    { at: durationMs - randomInteger(0, 20) * 250, marketsOpen: false },
  ];
  const listSources = { trades: pickOne(booleans), pendingOrders: pickOne(booleans), orders: pickOne(booleans) };
  // Uses a separate random sequence, so that its values don't affect the rest of the scenario.
  const failingReads = Math.max(0, Math.floor(createSeededRandom(seed, 'after the order')() * 10) - 4);
  return { events: events.sort((a, b) => a.at - b.at), listSources, failingReads, durationMs };
}

type RandomPicker = {
  randomInteger: (min: number, max: number) => number;
  pickOne: <Value>(values: readonly Value[]) => Value;
};
type FaultEvent = { fault: Fault } | { refusedTokens: true };
const graphQLPath = '/api/graphql';
const graphQLSocketPath = '/api/subscriptions';
const getGatewayPath = (path: string) => `/api/gateway/*/${path}`;

/** Faults after which the app can't know whether a request was executed. */
export const lostResponses = [
  { kind: 'drop' },
  { kind: 'lose' },
  // The back end executes the request and then returns an error with a message.
  { kind: 'lose', status: 500, body: { message: 'INTERNAL_ERROR' } },
  { kind: 'hang' },
] as const;

const faultGenerators: ((random: RandomPicker) => FaultEvent)[] = [
  // Streams are cut off, go silent, or send events twice, in the wrong order or partially.
  ({ randomInteger, pickOne }) => ({
    fault: { path: getGatewayPath(pickOne(streamPaths)), kind: pickOne(['cut', 'mute']), times: randomInteger(1, 6) },
  }),
  ({ randomInteger, pickOne }) => ({
    fault: {
      path: getGatewayPath(pickOne(streamPaths)),
      kind: pickOne(['double', 'reorder', 'halve']),
      times: randomInteger(1, 4),
    },
  }),
  // The response to an order is lost, before or after the order is executed, or it is delayed.
  ({ pickOne }) => ({ fault: { path: getGatewayPath('*'), method: pickOne(writeMethods), ...pickOne(lostResponses) } }),
  ({ randomInteger, pickOne }) => ({
    fault: {
      path: getGatewayPath('*'),
      method: pickOne([...writeMethods, 'GET']),
      kind: 'slow',
      ms: randomInteger(1, 40) * 100,
      times: randomInteger(1, 4),
    },
  }),
  // The server fails or is overloaded.
  ({ randomInteger, pickOne }) => ({
    fault: {
      path: getGatewayPath(pickOne(readPaths)),
      kind: 'status',
      status: pickOne([500, 502, 503]),
      times: randomInteger(1, 12),
    },
  }),
  ({ randomInteger, pickOne }) => ({
    fault: {
      path: getGatewayPath(pickOne(readPaths)),
      kind: 'status',
      status: 429,
      headers: { 'retry-after': String(randomInteger(1, 5)) },
      times: randomInteger(1, 8),
    },
  }),
  () => ({ refusedTokens: true }),
  // Faults of the GraphQL service and its socket. Socket messages always arrive in the right order.
  ({ pickOne }) => ({ fault: { path: graphQLPath, kind: pickOne(['drop', 'hang']) } }),
  ({ randomInteger }) => ({
    fault: { path: graphQLPath, kind: 'slow', ms: randomInteger(1, 40) * 100, times: randomInteger(1, 4) },
  }),
  ({ randomInteger, pickOne }) => ({
    fault: {
      path: graphQLPath,
      kind: 'status',
      status: pickOne([429, 500, 502, 503]),
      headers: { 'retry-after': String(randomInteger(1, 5)) },
      times: randomInteger(1, 12),
    },
  }),
  ({ randomInteger, pickOne }) => ({
    fault: { path: graphQLSocketPath, kind: pickOne(['cut', 'mute', 'double', 'halve']), times: randomInteger(1, 4) },
  }),
  ({ randomInteger, pickOne }) => ({
    fault: {
      path: graphQLSocketPath,
      kind: pickOne(['drop', 'hang', 'status']),
      status: 503,
      times: randomInteger(1, 4),
    },
  }),
];
