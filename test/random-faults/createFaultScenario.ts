import { type Fault } from '~sandbox';
import { createSeededRandom } from '../../sandbox/world/random';
import { type ListSources } from './ListReaders';

/** What the customer wants once during a storm. */
export type OrderIntent = {
  id: number;
  kind: 'buy' | 'limit' | 'reduce' | 'cancel' | 'levels' | 'distance';
  /** How often the confirmation is accepted, all in one frame. */
  taps: number;
};

/** How long the customer looks at a confirmation before he accepts it. */
export const CONFIRMATION_DELAY_MS = 500;

export type ScenarioEvent = { at: number } & (
  | { fault: Fault }
  | { refusedTokens: true }
  | { account: string }
  | { wish: OrderIntent }
  /** At another device the customer places an order that never fills. */
  | { elsewhere: { account: string; quantity: number } }
  | { marketsOpen: boolean }
);

export type FaultScenario = {
  happenings: ScenarioEvent[];
  /** Which lists come from the GraphQL service. */
  origins: ListSources;
  /** So many reads fail right after each order. */
  failingReads: number;
  /** After so many milliseconds no fault is left. */
  end: number;
};

/** One of them holds coins. */
export const testedAccounts = ['Practice USD', 'Practice EUR', 'Practice Crypto'] as const;

const booleans = [true, false];
const streamPaths = ['updates', 'portfolio/stream', 'prices/stream', 'instruments/stream', '*'];
const writeMethods = ['POST', 'PUT', 'DELETE'];
const readPaths = ['trades', 'orders', 'instruments/extended', '*'];

/** One storm: 5 to 10 faults over some minutes, and a customer who goes on trading. */
export function createFaultScenario(seed: number): FaultScenario {
  const random = createSeededRandom(seed, 'storm');
  const whole = (least: number, most: number) => least + Math.floor(random() * (most - least + 1));
  const one = <Value>(values: readonly Value[]): Value => values[whole(0, values.length - 1)]!;

  const end = whole(40, 150) * 1000;
  const moment = () => whole(1, end / 250 - 8) * 250;
  const many = <Value>(count: number, make: (index: number) => Value) =>
    Array.from({ length: count }, (_, i) => make(i));

  const wishes = many(whole(3, 6), (id) => ({
    at: moment(),
    wish: {
      id,
      kind: one(['buy', 'buy', 'limit', 'reduce', 'cancel', 'levels', 'distance'] as const),
      taps: whole(1, 2),
    },
  }));
  const blows = many(whole(5, 10), () => ({ at: moment(), ...one(faultGenerators)({ whole, one }) }));
  const happenings: ScenarioEvent[] = [
    ...blows,
    ...wishes,
    // Mostly just when something has broken.
    ...many(whole(2, 4), (count) => ({
      at: one([moment(), one(blows).at + 250, one(blows).at + 250]),
      elsewhere: { account: one(testedAccounts), quantity: 0.51 + count / 100 },
    })),
    // Some turn to another account just when they have accepted an order.
    ...many(whole(0, 2), () => ({
      at: one([moment(), one(wishes).at + CONFIRMATION_DELAY_MS]),
      account: one(testedAccounts),
    })),
    // From then on the figures stand still, and what was told of them last is all there is.
    { at: end - whole(0, 20) * 250, marketsOpen: false },
  ];
  const origins = { trades: one(booleans), pendingOrders: one(booleans), orders: one(booleans) };
  // Drawn apart, so that each seed keeps its other weather.
  const failingReads = Math.max(0, Math.floor(createSeededRandom(seed, 'after the order')() * 10) - 4);
  return { happenings: happenings.sort((a, b) => a.at - b.at), origins, failingReads, end };
}

type RandomPicker = {
  whole: (least: number, most: number) => number;
  one: <Value>(values: readonly Value[]) => Value;
};
type FaultEvent = { fault: Fault } | { refusedTokens: true };
const graphQLPath = '/api/graphql';
const graphQLSocketPath = '/api/subscriptions';
const getGatewayPath = (path: string) => `/api/gateway/*/${path}`;

/** Whoever has sent something can't tell what became of it. */
export const lostResponses = [
  { kind: 'drop' },
  { kind: 'lose' },
  // The back end carries it out and then stumbles, which it tells in words of its own.
  { kind: 'lose', status: 500, body: { message: 'INTERNAL_ERROR' } },
  { kind: 'hang' },
] as const;

const faultGenerators: ((dice: RandomPicker) => FaultEvent)[] = [
  // Streams are cut, fall silent, or tell things twice, out of order or by halves.
  ({ whole, one }) => ({
    fault: { path: getGatewayPath(one(streamPaths)), kind: one(['cut', 'mute']), times: whole(1, 6) },
  }),
  ({ whole, one }) => ({
    fault: { path: getGatewayPath(one(streamPaths)), kind: one(['double', 'reorder', 'halve']), times: whole(1, 4) },
  }),
  // An order's answer is lost, before or after the order was taken, or comes late.
  ({ one }) => ({ fault: { path: getGatewayPath('*'), method: one(writeMethods), ...one(lostResponses) } }),
  ({ whole, one }) => ({
    fault: {
      path: getGatewayPath('*'),
      method: one([...writeMethods, 'GET']),
      kind: 'slow',
      ms: whole(1, 40) * 100,
      times: whole(1, 4),
    },
  }),
  // The server is ill or overrun.
  ({ whole, one }) => ({
    fault: { path: getGatewayPath(one(readPaths)), kind: 'status', status: one([500, 502, 503]), times: whole(1, 12) },
  }),
  ({ whole, one }) => ({
    fault: {
      path: getGatewayPath(one(readPaths)),
      kind: 'status',
      status: 429,
      headers: { 'retry-after': String(whole(1, 5)) },
      times: whole(1, 8),
    },
  }),
  () => ({ refusedTokens: true }),
  // The GraphQL service, and its socket, which keeps its order.
  ({ one }) => ({ fault: { path: graphQLPath, kind: one(['drop', 'hang']) } }),
  ({ whole }) => ({ fault: { path: graphQLPath, kind: 'slow', ms: whole(1, 40) * 100, times: whole(1, 4) } }),
  ({ whole, one }) => ({
    fault: {
      path: graphQLPath,
      kind: 'status',
      status: one([429, 500, 502, 503]),
      headers: { 'retry-after': String(whole(1, 5)) },
      times: whole(1, 12),
    },
  }),
  ({ whole, one }) => ({
    fault: { path: graphQLSocketPath, kind: one(['cut', 'mute', 'double', 'halve']), times: whole(1, 4) },
  }),
  ({ whole, one }) => ({
    fault: { path: graphQLSocketPath, kind: one(['drop', 'hang', 'status']), status: 503, times: whole(1, 4) },
  }),
];
