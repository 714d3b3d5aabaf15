import { type Fault } from '~sandbox';
import { createSeededRandom } from '../../../sandbox/world/random';
import { lostResponses } from '../createFaultScenario';
import { getPaymentFlowNames, type PaymentFlowName, paymentFlows } from './paymentFlows';

/** `at` is the time since the user opened the screen, in milliseconds. */
export type PaymentEvent = { at: number } & (
  | { fault: Fault }
  | { refusedTokens: true }
  /** The user tries to leave, or returns from another app. */
  | { press: 'back' | 'close' | 'foreground' }
);

/** Payment that the user wants to make once during a test. */
export type PaymentIntent = {
  flow: PaymentFlowName;
  /** Unique within a test, so that the payment can be recognised. */
  amount: number;
  hostType: 'phone' | 'portal';
  /** How many times the user presses the confirm button, all in the same frame. */
  taps: number;
  /** Sorted by time. */
  events: PaymentEvent[];
  /** Number of read requests that fail right after the money has been moved. */
  failingReads: number;
  /** Time after which there are no more faults, in milliseconds. */
  faultsEndAfterMs: number;
};

/**
 * Creates a random scenario with one to three payments. Most faults affect the requests that matter for the payment.
 */
export function createPaymentScenario(seed: number) {
  const random = createSeededRandom(seed, 'storm of payments');
  const randomInteger = (min: number, max: number) => min + Math.floor(random() * (max - min + 1));
  // Uses a separate random sequence, so that its values don't affect the rest of the scenario.
  const randomAfterPayment = createSeededRandom(seed, 'after the payment');
  const pickOne = <Value>(values: readonly Value[]): Value => values[randomInteger(0, values.length - 1)]!;
  const createMany = <Value>(count: number, create: (index: number) => Value) =>
    Array.from({ length: count }, (_, index) => create(index));
  const randomTime = () => randomInteger(0, 40) * 250;

  const { division } = paymentFlows[pickOne(Object.keys(paymentFlows) as PaymentFlowName[])];
  const intents = createMany(randomInteger(1, 3), (index): Omit<PaymentIntent, 'hostType'> => {
    const flow = pickOne(getPaymentFlowNames(division));
    const { paymentCall, preparationCall = '*/trading-accounts' } = paymentFlows[flow];
    const events: PaymentEvent[] = [
      ...createMany(randomInteger(1, 4), () => ({
        at: randomInteger(0, 16) * 250,
        fault: {
          path: pickOne([paymentCall, paymentCall, preparationCall, '/api/*']),
          ...pickOne(faultGenerators)({ randomInteger, pickOne }),
        },
      })),
      ...createMany(randomInteger(0, 3), () => ({
        at: randomTime(),
        press: pickOne(['back', 'close', 'foreground'] as const),
      })),
      ...(randomInteger(0, 5) === 0 ? [{ at: randomTime(), refusedTokens: true as const }] : []),
    ];
    return {
      flow,
      amount: 101 + index,
      taps: randomInteger(1, 2),
      events: events.sort((a, b) => a.at - b.at),
      failingReads: Math.max(0, Math.floor(randomAfterPayment() * 10) - 4),
      faultsEndAfterMs: randomInteger(15, 60) * 1000,
    };
  });
  const defaultHostType = pickOne(['phone', 'portal'] as const);
  const getHostType = (flow: PaymentFlowName) => (paymentFlows[flow].renderScreen ? defaultHostType : 'portal');
  return {
    division,
    intents: intents.map((intent): PaymentIntent => ({ ...intent, hostType: getHostType(intent.flow) })),
  };
}

type RandomPicker = {
  randomInteger: (min: number, max: number) => number;
  pickOne: <Value>(values: readonly Value[]) => Value;
};

const faultGenerators: ((random: RandomPicker) => Omit<Fault, 'path'>)[] = [
  // The app can't know whether the request was executed.
  ({ pickOne }) => pickOne(lostResponses),
  ({ randomInteger }) => ({ kind: 'slow', ms: randomInteger(1, 35) * 1000, times: randomInteger(1, 2) }),
  // The response can't be parsed.
  ({ pickOne }) => ({ kind: 'status', status: 200, body: pickOne(['', '<html>', '{"id":']) }),
  // The server fails, is overloaded or rejects the request.
  ({ randomInteger, pickOne }) => ({ kind: 'status', status: pickOne([500, 502, 503]), times: randomInteger(1, 3) }),
  ({ randomInteger, pickOne }) => ({
    kind: 'status',
    status: pickOne([400, 401, 403, 422, 429]),
    times: randomInteger(1, 2),
  }),
];
