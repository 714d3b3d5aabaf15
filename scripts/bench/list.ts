// `npm run bench:list`: measures the main-thread time of a list with live prices. The baseline is a plain HTML page
// that renders the same rows from the same stream without a framework.
import { spawnSync } from 'node:child_process';
import type { Browser, Page } from 'playwright-core';
import { type InstrumentDetails } from '../../src/trading/data/instruments/InstrumentDetails';
import { type InstrumentPrice } from '../../src/trading/data/prices/InstrumentPrice';
import {
  type BenchmarkContext,
  createMainThreadClock,
  median,
  openBenchmarkPage,
  pause,
  rotateOrder,
  runBenchmark,
  tradingAppPath,
} from './runBenchmark';
import { pausablePricesScript, pausePrices, resumePrices } from './pausablePrices';

const INSTRUMENT_COUNT = 50;
const CHANGES_PER_SECOND = 500;
const ROUNDS = 11;
const OLDER_ROWS_ROUNDS = 5;
/** Each round is split into several short intervals, so that other programs on the machine affect all pages equally. */
const INTERVALS_PER_ROUND = 5;
const INTERVAL_MS = 500;
const WARM_UP_MS = 10_000;
const TARGET_RATIO = 1.05;
const MAX_RATIO = 1.25;

/** Tall enough for all rows. The app needs additional height for its header and tabs. */
const listViewport = { width: 390, height: INSTRUMENT_COUNT * 80 + 8 };
const appViewport = { width: 390, height: listViewport.height + 200 };
const instrumentCategories = ['CURRENCY', 'INDEX', 'COMMODITY', 'CRYPTO'];

/** With only this flag, the app shows the older instrument list. Its rows are taller, and there are tabs above them. */
const olderRowsPath = `${tradingAppPath}&flags=enableRestInstrumentsList`;
const olderRowsViewport = { width: 390, height: INSTRUMENT_COUNT * 125 + 300 };
const OLDER_ROWS_TARGET_RATIO = 1.25;

type Instrument = Pick<InstrumentDetails, 'id' | 'displayPrecision' | 'pipLocation'>;

async function setFavouriteInstruments({ send }: BenchmarkContext['gateway']) {
  const pages = await Promise.all(
    instrumentCategories.map((name) =>
      send<{ data: Instrument[] }>(`/instruments/extended?category=${name}&offset=0&limit=100`),
    ),
  );
  const chosen = pages.flatMap(({ data }) => data).slice(0, INSTRUMENT_COUNT);
  if (chosen.length < INSTRUMENT_COUNT)
    throw new Error(`The sandbox has only ${chosen.length} of ${INSTRUMENT_COUNT} instruments`);
  await send(
    '/instruments/favourites',
    'PUT',
    chosen.map(({ id }) => ({ id })),
  );
  return chosen;
}

type RowValues = { text: string; range?: number };
type GetExpectedValues = (instrument: Instrument, price: InstrumentPrice) => RowValues;

const createNumberFormatter =
  (count?: number) =>
  (value = NaN) =>
    value.toLocaleString('en', { minimumFractionDigits: count, maximumFractionDigits: count });

const getExpectedOlderRowValues: GetExpectedValues = ({ displayPrecision, pipLocation = 0 }, price) => {
  const [bid = NaN, ask = NaN] = [price.bids?.[0]?.price, price.offers?.[0]?.price];
  const { change, lowPrice, highPrice } = price.dailyChanges!;
  const formatPrice = createNumberFormatter(displayPrecision);
  const spread = createNumberFormatter(1)((ask - bid) / 10 ** pipLocation);
  const changes = `${change.percentage}%/${change.pips}Pip${Math.abs(change.pips!) === 1 ? '' : 's'}`;
  return {
    text: `${changes}SELL${formatPrice(bid)}BUY${formatPrice(ask)}${spread}L:${formatPrice(lowPrice)}H:${formatPrice(highPrice)}`,
  };
};

/**
 * Returns the text that a row should contain for this price, and the expected position of the dot that shows the price
 * within the day's range.
 */
function getExpectedRowValues({ displayPrecision, pipLocation = 0 }: Instrument, price: InstrumentPrice): RowValues {
  const [bid = NaN, ask = NaN] = [price.bids?.[0]?.price, price.offers?.[0]?.price];
  const { change, lowPrice, highPrice } = price.dailyChanges!;
  const formatPrice = createNumberFormatter(displayPrecision);
  const sign = change.movement === 'DOWN' ? '–' : '+';
  const changes = [`${change.percentage}%`, `${change.pips}PIPS`].map((text) => text.replace(/^-/, ''));
  const [percent, pips] = changes.map((text) => text.replace(/^[\d.]+/, (digits) => sign + Number(digits).toFixed(2)));
  const spread = createNumberFormatter(1)((ask - bid) / 10 ** pipLocation);
  const range = highPrice > lowPrice ? ((bid + ask) / 2 - lowPrice) / (highPrice - lowPrice) : 0;
  return { text: `${percent}${pips}SELL${formatPrice(bid)}BUY${formatPrice(ask)}${spread}LH`, range };
}

/** Reads the displayed values of these instruments from a page. */
const readRowValues = (page: Page, ids: string[]) =>
  page.evaluate(
    (names) =>
      names.map((id) => {
        const row = document.querySelector(`[data-testid="${id}"]`);
        // The dot in the day's price range is the only element in a row that is positioned by a percentage.
        const styles = [...(row?.querySelectorAll('[style]') ?? [])].map((element) => element.getAttribute('style'));
        return {
          text: row?.textContent?.replace(/\s/g, '') ?? '',
          range: Number(/(?:margin-left: |translateX\()([\d.]+)%/.exec(styles.join())?.[1]) / 100,
        };
      }),
    ids,
  );

/** Stops all price changes, and throws if a page doesn't show the latest prices. */
async function checkRowValues(
  { sandbox: { control }, gateway: { send } }: BenchmarkContext,
  instruments: Instrument[],
  pages: MeasuredPage[],
) {
  const ids = instruments.map(({ id }) => id);
  const address = `/prices?instruments=${ids.join()}&includeDailyChanges=true`;
  const currentPrices = await send<InstrumentPrice[]>(address);
  const hold = currentPrices.map(({ instrument, bids, offers }) => ({
    instrument,
    bid: bids![0]!.price,
    offer: offers![0]!.price,
  }));
  control.prices({ hold });
  const latestPrices = new Map((await send<InstrumentPrice[]>(address)).map((price) => [price.instrument, price]));
  await pause(2000);

  for (const { name, page, expect } of pages) {
    const visibleValues = await readRowValues(page, ids);
    instruments.forEach((instrument, index) => {
      const expected = expect(instrument, latestPrices.get(instrument.id)!);
      const { text, range } = visibleValues[index]!;
      const isInPlace = expected.range === undefined || Math.abs(range - expected.range) <= 0.01;
      if (!(text.endsWith(expected.text) && isInPlace))
        throw new Error(
          `${name}: the row for ${instrument.id} shows "${text}" (range ${range}) instead of "${expected.text}" (range ${expected.range}).`,
        );
    });
  }
}

/**
 * Runs all pages on the same core where Linux allows it, because a machine's cores can differ in speed by 10% or more.
 */
async function pinPagesToOneCore(browser: Browser) {
  const { processInfo } = await (await browser.newBrowserCDPSession()).send('SystemInfo.getProcessInfo');
  for (const { type, id } of processInfo) if (type === 'renderer') spawnSync('taskset', ['-pc', '1', String(id)]);
}

type MeasuredPage = {
  name: string;
  page: Page;
  expect: GetExpectedValues;
  clock: () => Promise<number>;
  rounds: { ms: number; changes: number }[];
};

async function measureInterval({ page, clock, rounds }: MeasuredPage, round: number) {
  const start = await clock();
  await resumePrices(page);
  await pause(INTERVAL_MS);
  const changes = await pausePrices(page);
  // Waits until the prices from the last message have been painted.
  await page.evaluate('new Promise((done) => requestAnimationFrame(() => setTimeout(done)))');
  const sum = (rounds[round] ??= { ms: 0, changes: 0 });
  sum.ms += (await clock()) - start;
  sum.changes += changes;
}

const getTimesPerPriceChange = ({ rounds }: MeasuredPage) => rounds.map(({ ms, changes }) => ms / changes);

// This customer has no trades, so the amounts in the app's header don't change. The handwritten page doesn't show these
// amounts.
void runBenchmark({ files: ['handwritten'], scene: 'new-customer' }, async (bench) => {
  const instruments = await setFavouriteInstruments(bench.gateway);
  const ids = instruments.map(({ id }) => id);
  const open = async (
    name: string,
    path: string,
    size = listViewport,
    expect = getExpectedRowValues,
  ): Promise<MeasuredPage> => {
    const page = await openBenchmarkPage(bench, path, size, pausablePricesScript);
    await page.getByTestId(ids.at(-1)!).waitFor();
    return { name, page, expect, clock: await createMainThreadClock(page), rounds: [] };
  };
  const plainPageUrl = `/handwritten/list.html${bench.gateway.settings({ ids })}`;
  const measure = async (pages: MeasuredPage[], rounds: number) => {
    await pause(WARM_UP_MS);
    for (const { page } of pages) await pausePrices(page);
    await pinPagesToOneCore(bench.browser);
    for (let interval = 0; interval < rounds * INTERVALS_PER_ROUND; interval += 1)
      for (const measuredPage of rotateOrder(pages, interval))
        await measureInterval(measuredPage, Math.floor(interval / INTERVALS_PER_ROUND));
  };
  const app = await open('App', tradingAppPath, appViewport);
  const plain = await open('Handwritten page', plainPageUrl);
  const plainCopy = await open('Copy of the handwritten page', plainPageUrl);
  bench.sandbox.control.prices({ tickMs: (INSTRUMENT_COUNT * 1000) / CHANGES_PER_SECOND });
  await measure([app, plain, plainCopy], ROUNDS);

  // The older list is opened and measured last, because every additional page slows down all the others.
  const older = await open('Older list', olderRowsPath, olderRowsViewport, getExpectedOlderRowValues);
  const current = { ...app, name: 'App, measured with the older list', rounds: [] };
  await resumePrices(app.page);
  await measure([current, older], OLDER_ROWS_ROUNDS);

  const all = [app, plain, plainCopy, older, current];
  for (const { page } of all) await resumePrices(page);
  await checkRowValues(bench, instruments, all);

  console.log(
    `Medians with ${INSTRUMENT_COUNT} instruments (${ROUNDS} rounds, ${OLDER_ROWS_ROUNDS} with the older list):`,
  );
  for (const measuredPage of all) {
    const changesPerSecond =
      median(measuredPage.rounds.map(({ changes }) => changes)) / ((INTERVALS_PER_ROUND * INTERVAL_MS) / 1000);
    if (changesPerSecond < 0.9 * CHANGES_PER_SECOND)
      throw new Error(`${measuredPage.name}: only ${changesPerSecond} price changes per second arrived.`);
    const ms = median(getTimesPerPriceChange(measuredPage)) * CHANGES_PER_SECOND;
    console.log(
      `${measuredPage.name}: ${ms.toFixed(0)} ms of main-thread time for ${CHANGES_PER_SECOND} price changes`,
    );
  }
  const selfRatio = median(
    getTimesPerPriceChange(plainCopy).map((cost, round) => cost / getTimesPerPriceChange(plain)[round]!),
  );
  const ratio = median(
    getTimesPerPriceChange(app).map(
      (cost, round) => (2 * cost) / (getTimesPerPriceChange(plain)[round]! + getTimesPerPriceChange(plainCopy)[round]!),
    ),
  );
  const olderRatio = median(
    getTimesPerPriceChange(older).map((cost, round) => cost / getTimesPerPriceChange(current)[round]!),
  );
  console.log('All pages show the latest prices.');
  console.log(`Ratio between the two handwritten pages: ${selfRatio.toFixed(3)} (must be between 0.95 and 1.05)`);
  console.log(
    `Ratio between the older and the current list: ${olderRatio.toFixed(3)} (target ${OLDER_ROWS_TARGET_RATIO})`,
  );
  console.log(
    `Ratio between the app and the handwritten page: ${ratio.toFixed(3)} (target ${TARGET_RATIO}, limit ${MAX_RATIO})`,
  );
  return ratio <= MAX_RATIO && selfRatio >= 0.95 && selfRatio <= 1.05;
});
