// `npm run bench:prices`: measures how long the app's price store takes to process a message. The baseline is a plain
// map whose callbacks read and compare the same values.
import { type InstrumentPrice } from '../../src/trading/data/prices/InstrumentPrice';
import { priceStore$, storePrices } from '../../src/trading/data/prices/priceStore';

const INSTRUMENT_COUNT = 50;
const READER_COUNT = 600;
const MESSAGE_COUNT = 1000;
const PRICES_PER_MESSAGE = 20;
const ROUNDS = 41;
const MAX_RATIO = 2;

/** Values that the screens read for a row, a ticket and a position. */
const valueReaders: { field: keyof InstrumentPrice; read: (price?: InstrumentPrice) => unknown }[] = [
  { field: 'bids', read: (price) => price?.bids?.[0]?.price },
  { field: 'offers', read: (price) => price?.offers?.[0]?.price },
  { field: 'chartPrice', read: (price) => price?.chartPrice },
  { field: 'dailyChanges', read: (price) => price?.dailyChanges?.change.percentage },
];

const getInstrumentId = (number: number) => `INSTRUMENT${number}`;

/** Creates the same messages for both stores. Each round has later timestamps. */
function createPriceMessages(start: number): InstrumentPrice[][] {
  return Array.from({ length: MESSAGE_COUNT }, (_, message) =>
    Array.from({ length: PRICES_PER_MESSAGE }, (__, index) => {
      const timestamp = start + message;
      const bid = 1 + ((timestamp * 7 + index) % 1000) / 1000;
      return {
        instrument: getInstrumentId((message * PRICES_PER_MESSAGE + index) % INSTRUMENT_COUNT),
        timestamp,
        bids: [{ price: bid, liquidity: 1 }],
        offers: [{ price: bid + 0.0001, liquidity: 1 }],
        chartPrice: bid + 0.00005,
        dailyChanges: { change: { pips: bid, percentage: bid, movement: 'UP' }, lowPrice: 1, highPrice: 2 },
      };
    }),
  );
}

/** Creates readers that count how often their value changes, which is when a screen would re-render. */
function createPriceReaders() {
  const changes = { count: 0 };
  const readers = Array.from({ length: READER_COUNT }, (_, number) => {
    const { field, read } = valueReaders[Math.floor(number / INSTRUMENT_COUNT) % valueReaders.length]!;
    const instrument = getInstrumentId(number % INSTRUMENT_COUNT);
    let last: unknown;
    const checkValue = (price?: InstrumentPrice) => {
      const value = read(price);
      if (value === last) return;
      last = value;
      changes.count += 1;
    };
    return { instrument, field, checkValue };
  });
  return { readers, changes };
}

function connectReadersToPriceStore() {
  const { readers, changes } = createPriceReaders();
  for (const { instrument, field, checkValue } of readers) {
    priceStore$.subscribe(instrument, field, () => checkValue(priceStore$.get(instrument)));
  }
  return { changes, receive: storePrices };
}

function connectReadersToPlainMap() {
  const { readers, changes } = createPriceReaders();
  const prices = new Map<string, InstrumentPrice>();
  const callbacks = new Map<string, (() => void)[]>();
  for (const { instrument, checkValue } of readers) {
    callbacks.set(instrument, [...(callbacks.get(instrument) ?? []), () => checkValue(prices.get(instrument))]);
  }
  const receive = (message: InstrumentPrice[]) => {
    for (const price of message) prices.set(price.instrument, price);
    for (const { instrument } of message) for (const callback of callbacks.get(instrument) ?? []) callback();
  };
  return { changes, receive };
}

const median = (numbers: number[]) => numbers.toSorted((a, b) => a - b)[Math.floor(numbers.length / 2)]!;

function measureMicrosecondsPerMessage(receive: (message: InstrumentPrice[]) => void, messages: InstrumentPrice[][]) {
  const start = performance.now();
  for (const message of messages) receive(message);
  return ((performance.now() - start) * 1000) / messages.length;
}

const runsByStore = { store: connectReadersToPriceStore(), plain: connectReadersToPlainMap() };
const times = { store: [] as number[], plain: [] as number[] };
for (let round = 0; round < ROUNDS; round += 1) {
  const messages = createPriceMessages(round * MESSAGE_COUNT);
  const order = round % 2 === 0 ? (['store', 'plain'] as const) : (['plain', 'store'] as const);
  for (const name of order) times[name].push(measureMicrosecondsPerMessage(runsByStore[name].receive, messages));
}

if (runsByStore.store.changes.count !== runsByStore.plain.changes.count) {
  throw new Error(
    `The price store reported ${runsByStore.store.changes.count} changes, but the plain map ${runsByStore.plain.changes.count}.`,
  );
}
const ratio = median(times.store.map((time, round) => time / times.plain[round]!));
console.log(
  `Medians of ${ROUNDS} rounds with ${MESSAGE_COUNT} messages of ${PRICES_PER_MESSAGE} prices, ${INSTRUMENT_COUNT} instruments and ${READER_COUNT} readers:`,
);
console.log(
  `Time per message: price store ${median(times.store).toFixed(1)} µs, plain map ${median(times.plain).toFixed(1)} µs`,
);
console.log(`Ratio: ${ratio.toFixed(2)} (limit ${MAX_RATIO})`);
process.exitCode = ratio > MAX_RATIO ? 1 : 0;
