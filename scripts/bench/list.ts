// What a list full of ticking prices costs the page's main thread, beside a page written by hand without
// a framework that draws the same rows from the same stream. `npm run bench:list`
import { spawnSync } from 'node:child_process';
import type { Browser, Page } from 'playwright-core';
import { type InstrumentDetails } from '../../src/trading/data/instruments/InstrumentDetails';
import { type InstrumentPrice } from '../../src/trading/data/prices/InstrumentPrice';
import { appAddress, type Bench, inTurn, mainThreadClock, median, openPage, pause, runBench } from './harness';
import { openGate, priceGate, shutGate } from './priceGate';

const INSTRUMENTS = 50;
const CHANGES_A_SECOND = 500;
const ROUNDS = 11;
const OLDER_ROUNDS = 5;
/** A round is many short turns, so that what else the machine does strikes all pages alike. */
const TURNS = 5;
const TURN_MS = 500;
const WARM_UP_MS = 10_000;
const AIM = 1.05;
const LIMIT = 1.25;

/** High enough for all rows; the app has its header and its tabs besides. */
const viewport = { width: 390, height: INSTRUMENTS * 80 + 8 };
const appViewport = { width: 390, height: viewport.height + 200 };
const classes = ['CURRENCY', 'INDEX', 'COMMODITY', 'CRYPTO'];

/** The older rows over the gateway. They are higher, and there are tabs above them. */
const olderAddress = `${appAddress}&flags=enableRestInstrumentsList`;
const olderViewport = { width: 390, height: INSTRUMENTS * 125 + 300 };
const OLDER_AIM = 1.25;

type Instrument = Pick<InstrumentDetails, 'id' | 'displayPrecision' | 'pipLocation'>;

async function chooseInstruments({ send }: Bench['gateway']) {
  const pages = await Promise.all(
    classes.map((name) => send<{ data: Instrument[] }>(`/instruments/extended?category=${name}&offset=0&limit=100`)),
  );
  const chosen = pages.flatMap(({ data }) => data).slice(0, INSTRUMENTS);
  if (chosen.length < INSTRUMENTS)
    throw new Error(`The sandbox has only ${chosen.length} of ${INSTRUMENTS} instruments`);
  await send(
    '/instruments/favourites',
    'PUT',
    chosen.map(({ id }) => ({ id })),
  );
  return chosen;
}

type Figures = { text: string; range?: number };
type Expect = (instrument: Instrument, price: InstrumentPrice) => Figures;

const written =
  (count?: number) =>
  (value = NaN) =>
    value.toLocaleString('en', { minimumFractionDigits: count, maximumFractionDigits: count });

/** What an older row says. */
const olderFigures: Expect = ({ displayPrecision, pipLocation = 0 }, price) => {
  const [bid = NaN, ask = NaN] = [price.bids?.[0]?.price, price.offers?.[0]?.price];
  const { change, lowPrice, highPrice } = price.dailyChanges!;
  const write = written(displayPrecision);
  const spread = written(1)((ask - bid) / 10 ** pipLocation);
  const changes = `${change.percentage}%/${change.pips}Pip${Math.abs(change.pips!) === 1 ? '' : 's'}`;
  return { text: `${changes}SELL${write(bid)}BUY${write(ask)}${spread}L:${write(lowPrice)}H:${write(highPrice)}` };
};

/** What a row says, and where its range dot stands, from the stream's last price. */
function expectedFigures({ displayPrecision, pipLocation = 0 }: Instrument, price: InstrumentPrice): Figures {
  const [bid = NaN, ask = NaN] = [price.bids?.[0]?.price, price.offers?.[0]?.price];
  const { change, lowPrice, highPrice } = price.dailyChanges!;
  const write = written(displayPrecision);
  const sign = change.movement === 'DOWN' ? '–' : '+';
  const changes = [`${change.percentage}%`, `${change.pips}PIPS`].map((text) => text.replace(/^-/, ''));
  const [percent, pips] = changes.map((text) => text.replace(/^[\d.]+/, (digits) => sign + Number(digits).toFixed(2)));
  const spread = written(1)((ask - bid) / 10 ** pipLocation);
  const range = highPrice > lowPrice ? ((bid + ask) / 2 - lowPrice) / (highPrice - lowPrice) : 0;
  return { text: `${percent}${pips}SELL${write(bid)}BUY${write(ask)}${spread}LH`, range };
}

/** The same of what stands on a page. */
const readFigures = (page: Page, ids: string[]) =>
  page.evaluate(
    (names) =>
      names.map((id) => {
        const row = document.querySelector(`[data-testid="${id}"]`);
        // The dot is all in a row that is placed by percent.
        const styles = [...(row?.querySelectorAll('[style]') ?? [])].map((element) => element.getAttribute('style'));
        return {
          text: row?.textContent?.replace(/\s/g, '') ?? '',
          range: Number(/(?:margin-left: |translateX\()([\d.]+)%/.exec(styles.join())?.[1]) / 100,
        };
      }),
    ids,
  );

/** Has all prices stand still and compares what the pages say with them. */
async function checkFigures(
  { sandbox: { control }, gateway: { send } }: Bench,
  instruments: Instrument[],
  pages: Contender[],
) {
  const ids = instruments.map(({ id }) => id);
  const address = `/prices?instruments=${ids.join()}&includeDailyChanges=true`;
  const moving = await send<InstrumentPrice[]>(address);
  const hold = moving.map(({ instrument, bids, offers }) => ({
    instrument,
    bid: bids![0]!.price,
    offer: offers![0]!.price,
  }));
  control.prices({ hold });
  const last = new Map((await send<InstrumentPrice[]>(address)).map((price) => [price.instrument, price]));
  await pause(2000);

  for (const { name, page, expect } of pages) {
    const shown = await readFigures(page, ids);
    instruments.forEach((instrument, index) => {
      const expected = expect(instrument, last.get(instrument.id)!);
      const { text, range } = shown[index]!;
      const isInPlace = expected.range === undefined || Math.abs(range - expected.range) <= 0.01;
      if (!(text.endsWith(expected.text) && isInPlace))
        throw new Error(
          `${name}: ${instrument.id} shows "${text}" and ${range}, the stream says "${expected.text}" and ${expected.range}`,
        );
    });
  }
}

/** The cores of a machine differ in speed by a tenth and more. Where Linux lets us, all pages work on the same one. */
async function shareOneCore(browser: Browser) {
  const { processInfo } = await (await browser.newBrowserCDPSession()).send('SystemInfo.getProcessInfo');
  for (const { type, id } of processInfo) if (type === 'renderer') spawnSync('taskset', ['-pc', '1', String(id)]);
}

type Contender = {
  name: string;
  page: Page;
  expect: Expect;
  clock: () => Promise<number>;
  rounds: { ms: number; changes: number }[];
};

async function takeTurn({ page, clock, rounds }: Contender, round: number) {
  const start = await clock();
  await openGate(page);
  await pause(TURN_MS);
  const changes = await shutGate(page);
  // The last message is still to be painted.
  await page.evaluate('new Promise((done) => requestAnimationFrame(() => setTimeout(done)))');
  const sum = (rounds[round] ??= { ms: 0, changes: 0 });
  sum.ms += (await clock()) - start;
  sum.changes += changes;
}

const costs = ({ rounds }: Contender) => rounds.map(({ ms, changes }) => ms / changes);

// A customer without trades: the figures of the header stand still, as the other page has none.
void runBench({ files: ['byHand'], scene: 'new-customer' }, async (bench) => {
  const instruments = await chooseInstruments(bench.gateway);
  const ids = instruments.map(({ id }) => id);
  const open = async (name: string, path: string, size = viewport, expect = expectedFigures): Promise<Contender> => {
    const page = await openPage(bench, path, size, priceGate);
    await page.getByTestId(ids.at(-1)!).waitFor();
    return { name, page, expect, clock: await mainThreadClock(page), rounds: [] };
  };
  const byHand = `/byHand/list.html${bench.gateway.settings({ ids })}`;
  const measure = async (pages: Contender[], rounds: number) => {
    await pause(WARM_UP_MS);
    for (const { page } of pages) await shutGate(page);
    await shareOneCore(bench.browser);
    for (let turn = 0; turn < rounds * TURNS; turn += 1)
      for (const contender of inTurn(pages, turn)) await takeTurn(contender, Math.floor(turn / TURNS));
  };
  const app = await open('the app', appAddress, appViewport);
  const plain = await open('the page by hand', byHand);
  const again = await open('the page by hand again', byHand);
  bench.sandbox.control.prices({ tickMs: (INSTRUMENTS * 1000) / CHANGES_A_SECOND });
  await measure([app, plain, again], ROUNDS);

  // They come afterwards: one page more makes all of them dearer.
  const older = await open('the older rows', olderAddress, olderViewport, olderFigures);
  const current = { ...app, name: 'the app beside them', rounds: [] };
  await openGate(app.page);
  await measure([current, older], OLDER_ROUNDS);

  const all = [app, plain, again, older, current];
  for (const { page } of all) await openGate(page);
  await checkFigures(bench, instruments, all);

  console.log(`${INSTRUMENTS} instruments, ${CHANGES_A_SECOND} price changes a second, ${ROUNDS} rounds`);
  for (const contender of all) {
    const got = median(contender.rounds.map(({ changes }) => changes)) / ((TURNS * TURN_MS) / 1000);
    if (got < 0.9 * CHANGES_A_SECOND) throw new Error(`${contender.name} got only ${got} changes a second`);
    const ms = median(costs(contender)) * CHANGES_A_SECOND;
    console.log(`${contender.name}: its main thread works ${ms.toFixed(0)} ms for ${CHANGES_A_SECOND} changes`);
  }
  const self = median(costs(again).map((cost, round) => cost / costs(plain)[round]!));
  const ratio = median(costs(app).map((cost, round) => (2 * cost) / (costs(plain)[round]! + costs(again)[round]!)));
  const olderRatio = median(costs(older).map((cost, round) => cost / costs(current)[round]!));
  console.log('the figures on all pages are those of the stream');
  console.log(`the page by hand against itself: ${self.toFixed(3)} (0.95 to 1.05)`);
  console.log(`the older rows against the current ones: ${olderRatio.toFixed(3)} (aim: at most ${OLDER_AIM})`);
  console.log(`ratio ${ratio.toFixed(3)} (aim: at most ${AIM}, limit ${LIMIT})`);
  return ratio <= LIMIT && self >= 0.95 && self <= 1.05;
});
