import { type Fault } from '~sandbox';
import { seededRandom } from '../../../sandbox/world/random';
import { lostAnswers } from '../weather';
import { type FlowName, flows, flowsOf } from './flows';

/** Counted from when the customer opened the screen. */
export type Happening = { at: number } & (
  | { fault: Fault }
  | { refusedTokens: true }
  /** The customer tries to leave, or comes back from another app. */
  | { press: 'back' | 'close' | 'foreground' }
);

/** What the customer wants once during a storm. */
export type Wish = {
  flow: FlowName;
  /** Occurs once in a storm, so that the payment is found again. */
  amount: number;
  place: 'phone' | 'portal';
  /** How often the confirmation is pressed, all in one frame. */
  taps: number;
  /** In their order. */
  happenings: Happening[];
  /** So many reads fail right after the money has moved. */
  failingReads: number;
  /** After so many milliseconds no fault is left. */
  calmAfter: number;
};

/** One storm: one to three payments of a customer, and faults that mostly strike just the calls that matter. */
export function drawStorm(seed: number) {
  const random = seededRandom(seed, 'storm of payments');
  const whole = (least: number, most: number) => least + Math.floor(random() * (most - least + 1));
  // Drawn apart, so that each seed keeps its other weather.
  const afterwards = seededRandom(seed, 'after the payment');
  const one = <Value>(values: readonly Value[]): Value => values[whole(0, values.length - 1)]!;
  const many = <Value>(count: number, make: (index: number) => Value) =>
    Array.from({ length: count }, (_, index) => make(index));
  const moment = () => whole(0, 40) * 250;

  const { division } = flows[one(Object.keys(flows) as FlowName[])];
  const wishes = many(whole(1, 3), (index): Omit<Wish, 'place'> => {
    const flow = one(flowsOf(division));
    const { pays, prepares = '*/trading-accounts' } = flows[flow];
    const happenings: Happening[] = [
      ...many(whole(1, 4), () => ({
        at: whole(0, 16) * 250,
        fault: { path: one([pays, pays, prepares, '/api/*']), ...one(faults)({ whole, one }) },
      })),
      ...many(whole(0, 3), () => ({ at: moment(), press: one(['back', 'close', 'foreground'] as const) })),
      ...(whole(0, 5) === 0 ? [{ at: moment(), refusedTokens: true as const }] : []),
    ];
    return {
      flow,
      amount: 101 + index,
      taps: whole(1, 2),
      happenings: happenings.sort((a, b) => a.at - b.at),
      failingReads: Math.max(0, Math.floor(afterwards() * 10) - 4),
      calmAfter: whole(15, 60) * 1000,
    };
  });
  const usual = one(['phone', 'portal'] as const);
  const placeOf = (flow: FlowName) => (flows[flow].draw ? usual : 'portal');
  return { division, wishes: wishes.map((wish): Wish => ({ ...wish, place: placeOf(wish.flow) })) };
}

type Dice = {
  whole: (least: number, most: number) => number;
  one: <Value>(values: readonly Value[]) => Value;
};

const faults: ((dice: Dice) => Omit<Fault, 'path'>)[] = [
  // No answer comes, whether or not the call was carried out.
  ({ one }) => one(lostAnswers),
  ({ whole }) => ({ kind: 'slow', ms: whole(1, 35) * 1000, times: whole(1, 2) }),
  // One comes that nobody can read.
  ({ one }) => ({ kind: 'status', status: 200, body: one(['', '<html>', '{"id":']) }),
  // The server is ill, overrun, or refuses.
  ({ whole, one }) => ({ kind: 'status', status: one([500, 502, 503]), times: whole(1, 3) }),
  ({ whole, one }) => ({ kind: 'status', status: one([400, 401, 403, 422, 429]), times: whole(1, 2) }),
];
