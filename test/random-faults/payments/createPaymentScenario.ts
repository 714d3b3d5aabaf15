import { type Fault } from '~sandbox';
import { createSeededRandom } from '../../../sandbox/world/random';
import { lostResponses } from '../createFaultScenario';
import { getFlowsOfDivision, type PaymentFlowName, paymentFlows } from './paymentFlows';

/** Counted from when the customer opened the screen. */
export type PaymentEvent = { at: number } & (
  | { fault: Fault }
  | { refusedTokens: true }
  /** The customer tries to leave, or comes back from another app. */
  | { press: 'back' | 'close' | 'foreground' }
);

/** What the customer wants once during a storm. */
export type PaymentIntent = {
  flow: PaymentFlowName;
  /** Occurs once in a storm, so that the payment is found again. */
  amount: number;
  place: 'phone' | 'portal';
  /** How often the confirmation is pressed, all in one frame. */
  taps: number;
  /** In their order. */
  happenings: PaymentEvent[];
  /** So many reads fail right after the money has moved. */
  failingReads: number;
  /** After so many milliseconds no fault is left. */
  calmAfter: number;
};

/** One storm: one to three payments of a customer, and faults that mostly strike just the calls that matter. */
export function createPaymentScenario(seed: number) {
  const random = createSeededRandom(seed, 'storm of payments');
  const whole = (least: number, most: number) => least + Math.floor(random() * (most - least + 1));
  // Drawn apart, so that each seed keeps its other weather.
  const afterwards = createSeededRandom(seed, 'after the payment');
  const one = <Value>(values: readonly Value[]): Value => values[whole(0, values.length - 1)]!;
  const many = <Value>(count: number, make: (index: number) => Value) =>
    Array.from({ length: count }, (_, index) => make(index));
  const moment = () => whole(0, 40) * 250;

  const { division } = paymentFlows[one(Object.keys(paymentFlows) as PaymentFlowName[])];
  const wishes = many(whole(1, 3), (index): Omit<PaymentIntent, 'place'> => {
    const flow = one(getFlowsOfDivision(division));
    const { pays, prepares = '*/trading-accounts' } = paymentFlows[flow];
    const happenings: PaymentEvent[] = [
      ...many(whole(1, 4), () => ({
        at: whole(0, 16) * 250,
        fault: { path: one([pays, pays, prepares, '/api/*']), ...one(faultGenerators)({ whole, one }) },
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
  const placeOf = (flow: PaymentFlowName) => (paymentFlows[flow].draw ? usual : 'portal');
  return { division, wishes: wishes.map((wish): PaymentIntent => ({ ...wish, place: placeOf(wish.flow) })) };
}

type RandomPicker = {
  whole: (least: number, most: number) => number;
  one: <Value>(values: readonly Value[]) => Value;
};

const faultGenerators: ((dice: RandomPicker) => Omit<Fault, 'path'>)[] = [
  // No answer comes, whether or not the call was carried out.
  ({ one }) => one(lostResponses),
  ({ whole }) => ({ kind: 'slow', ms: whole(1, 35) * 1000, times: whole(1, 2) }),
  // One comes that nobody can read.
  ({ one }) => ({ kind: 'status', status: 200, body: one(['', '<html>', '{"id":']) }),
  // The server is ill, overrun, or refuses.
  ({ whole, one }) => ({ kind: 'status', status: one([500, 502, 503]), times: whole(1, 3) }),
  ({ whole, one }) => ({ kind: 'status', status: one([400, 401, 403, 422, 429]), times: whole(1, 2) }),
];
