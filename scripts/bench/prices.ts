// What a message of prices costs in the app's store, beside a plain map whose callbacks read and compare
// the same values. `npm run bench:prices`
import { type InstrumentPrice } from '../../src/trading/data/prices/InstrumentPrice';
import { priceStore$, receivePrices } from '../../src/trading/data/prices/priceStore';

const INSTRUMENTS = 50;
const READERS = 600;
const MESSAGES = 1000;
const PRICES_PER_MESSAGE = 20;
const ROUNDS = 41;
const AIM = 2;

/** What the screens read: the figures of a row, a ticket and a position. */
const values: { field: keyof InstrumentPrice; read: (price?: InstrumentPrice) => unknown }[] = [
  { field: 'bids', read: (price) => price?.bids?.[0]?.price },
  { field: 'offers', read: (price) => price?.offers?.[0]?.price },
  { field: 'chartPrice', read: (price) => price?.chartPrice },
  { field: 'dailyChanges', read: (price) => price?.dailyChanges?.change.percentage },
];

const id = (number: number) => `INSTRUMENT${number}`;

/** The same messages for both; each round has later times and other figures. */
function messagesFrom(start: number): InstrumentPrice[][] {
  return Array.from({ length: MESSAGES }, (_, message) =>
    Array.from({ length: PRICES_PER_MESSAGE }, (__, index) => {
      const timestamp = start + message;
      const bid = 1 + ((timestamp * 7 + index) % 1000) / 1000;
      return {
        instrument: id((message * PRICES_PER_MESSAGE + index) % INSTRUMENTS),
        timestamp,
        bids: [{ price: bid, liquidity: 1 }],
        offers: [{ price: bid + 0.0001, liquidity: 1 }],
        chartPrice: bid + 0.00005,
        dailyChanges: { change: { pips: bid, percentage: bid, movement: 'UP' }, lowPrice: 1, highPrice: 2 },
      };
    }),
  );
}

/** Readers that note how often their value changed, as a screen would be drawn. */
function createReaders() {
  const changes = { count: 0 };
  const readers = Array.from({ length: READERS }, (_, number) => {
    const { field, read } = values[Math.floor(number / INSTRUMENTS) % values.length]!;
    const instrument = id(number % INSTRUMENTS);
    let last: unknown;
    const look = (price?: InstrumentPrice) => {
      const value = read(price);
      if (value === last) return;
      last = value;
      changes.count += 1;
    };
    return { instrument, field, look };
  });
  return { readers, changes };
}

function createStoreRun() {
  const { readers, changes } = createReaders();
  for (const { instrument, field, look } of readers) {
    priceStore$.subscribe(instrument, field, () => look(priceStore$.get(instrument)));
  }
  return { changes, receive: receivePrices };
}

function createPlainRun() {
  const { readers, changes } = createReaders();
  const prices = new Map<string, InstrumentPrice>();
  const callbacks = new Map<string, (() => void)[]>();
  for (const { instrument, look } of readers) {
    callbacks.set(instrument, [...(callbacks.get(instrument) ?? []), () => look(prices.get(instrument))]);
  }
  const receive = (message: InstrumentPrice[]) => {
    for (const price of message) prices.set(price.instrument, price);
    for (const { instrument } of message) for (const callback of callbacks.get(instrument) ?? []) callback();
  };
  return { changes, receive };
}

const median = (numbers: number[]) => numbers.toSorted((a, b) => a - b)[Math.floor(numbers.length / 2)]!;

function microsecondsPerMessage(receive: (message: InstrumentPrice[]) => void, messages: InstrumentPrice[][]) {
  const start = performance.now();
  for (const message of messages) receive(message);
  return ((performance.now() - start) * 1000) / messages.length;
}

const runs = { store: createStoreRun(), plain: createPlainRun() };
const times = { store: [] as number[], plain: [] as number[] };
for (let round = 0; round < ROUNDS; round += 1) {
  const messages = messagesFrom(round * MESSAGES);
  const order = round % 2 === 0 ? (['store', 'plain'] as const) : (['plain', 'store'] as const);
  for (const name of order) times[name].push(microsecondsPerMessage(runs[name].receive, messages));
}

if (runs.store.changes.count !== runs.plain.changes.count) {
  throw new Error(
    `The readers saw ${runs.store.changes.count} changes in the store, ${runs.plain.changes.count} in the plain map`,
  );
}
const ratio = median(times.store.map((time, round) => time / times.plain[round]!));
console.log(
  `${READERS} readers, ${INSTRUMENTS} instruments, ${MESSAGES} messages of ${PRICES_PER_MESSAGE} prices, ${ROUNDS} rounds`,
);
console.log(
  `price store ${median(times.store).toFixed(1)} µs a message, plain map ${median(times.plain).toFixed(1)} µs`,
);
console.log(`ratio ${ratio.toFixed(2)} (aim: at most ${AIM})`);
process.exitCode = ratio > AIM ? 1 : 0;
