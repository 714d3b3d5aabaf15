// What a list full of ticking prices costs the page's main thread, beside a page written by hand without
// a framework that draws the same rows from the same stream. `npm run bench:list`
import type { Page } from 'playwright-core';
import { type InstrumentDetails } from '../../src/trading/data/instruments/InstrumentDetails';
import { type InstrumentPrice } from '../../src/trading/data/prices/InstrumentPrice';
import { mainThreadClock, median, openPage, startBench } from './harness';

const INSTRUMENTS = 50;
const CHANGES_A_SECOND = 500;
const ROUNDS = 15;
const SLICE_MS = 2000;
const AIM = 1.05;
const LIMIT = 1.25;

/** High enough for all rows; the app has its header and its tabs besides. */
const viewport = { width: 390, height: INSTRUMENTS * 80 + 8 };
const appViewport = { width: 390, height: viewport.height + 200 };
const classes = ['CURRENCY', 'INDEX', 'COMMODITY', 'CRYPTO'];

type Instrument = Pick<InstrumentDetails, 'id' | 'displayPrecision' | 'pipLocation'>;
type Bench = Awaited<ReturnType<typeof startBench>>;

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

/** What a row says, and where its range dot stands, from the stream's last price. */
function expectedFigures({ displayPrecision, pipLocation = 0 }: Instrument, price: InstrumentPrice) {
  const [bid = NaN, ask = NaN] = [price.bids?.[0]?.price, price.offers?.[0]?.price];
  const { change, lowPrice, highPrice } = price.dailyChanges!;
  const decimals = (count?: number) => ({ minimumFractionDigits: count, maximumFractionDigits: count });
  const write = (value: number) => value.toLocaleString('en', decimals(displayPrecision));
  const sign = change.movement === 'DOWN' ? '–' : '+';
  const changes = [`${change.percentage}%`, `${change.pips}PIPS`].map((text) => text.replace(/^-/, ''));
  const [percent, pips] = changes.map((text) => text.replace(/^[\d.]+/, (digits) => sign + Number(digits).toFixed(2)));
  const spread = ((ask - bid) / 10 ** pipLocation).toLocaleString('en', decimals(1));
  const range = highPrice > lowPrice ? ((bid + ask) / 2 - lowPrice) / (highPrice - lowPrice) : 0;
  return { text: `${percent}${pips}SELL${write(bid)}BUY${write(ask)}${spread}LH`, range };
}

/** The same of what stands on a page. */
const readFigures = (page: Page, ids: string[]) =>
  page.evaluate(
    (names) =>
      names.map((id) => {
        const row = document.querySelector(`[data-testid="${id}"]`);
        const dot = [...(row?.querySelectorAll<HTMLElement>('[style*="translateX"]') ?? [])].at(-1);
        return {
          text: row?.textContent?.replace(/\s/g, '') ?? '',
          range: parseFloat(dot?.style.transform.slice('translateX('.length) ?? '') / 100,
        };
      }),
    ids,
  );

/** Has all prices stand still and compares what the pages say with them. */
async function checkFigures(
  { sandbox: { control }, gateway: { send } }: Bench,
  instruments: Instrument[],
  pages: Record<string, Page>,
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
  await new Promise((resolve) => setTimeout(resolve, 1000));

  for (const [name, page] of Object.entries(pages)) {
    const shown = await readFigures(page, ids);
    instruments.forEach((instrument, index) => {
      const expected = expectedFigures(instrument, last.get(instrument.id)!);
      const { text, range } = shown[index]!;
      if (!text.endsWith(expected.text) || Math.abs(range - expected.range) > 0.01)
        throw new Error(
          `${name}: ${instrument.id} shows "${text}" and ${range}, the stream says "${expected.text}" and ${expected.range}`,
        );
    });
  }
}

async function main() {
  // A customer without trades: the figures of the header stand still.
  const bench = await startBench(['plainList.html'], { scene: 'new-customer' });
  try {
    const { sandbox, browser, gateway } = bench;
    const instruments = await chooseInstruments(gateway);
    sandbox.control.markets({ open: true });
    sandbox.control.prices({ tickMs: (INSTRUMENTS * 1000) / CHANGES_A_SECOND });

    const ids = instruments.map(({ id }) => id);
    const openPlain = () => openPage(browser, `${sandbox.url}/plainList.html${gateway.settings({ ids })}`, viewport);
    const pages = {
      'the app': await openPage(browser, `${sandbox.url}/?screen=Quenro&bare`, appViewport),
      'the page by hand': await openPlain(),
      'the page by hand again': await openPlain(),
    };
    type Name = keyof typeof pages;
    const names = Object.keys(pages) as Name[];
    for (const page of Object.values(pages)) await page.getByTestId(ids.at(-1)!).waitFor();

    const clocks = {} as Record<Name, () => Promise<number>>;
    const times = {} as Record<Name, number[]>;
    for (const name of names) {
      clocks[name] = await mainThreadClock(pages[name]);
      times[name] = [];
    }
    // The first round only warms up.
    for (let round = 0; round <= ROUNDS; round += 1) {
      for (const name of round % 2 === 0 ? names : names.toReversed()) {
        const start = await clocks[name]();
        await new Promise((resolve) => setTimeout(resolve, SLICE_MS));
        const time = (await clocks[name]()) - start;
        if (round > 0) times[name].push(time);
      }
    }
    await checkFigures(bench, instruments, pages);

    const share = (name: Name) => `${((median(times[name]) / SLICE_MS) * 100).toFixed(1)} %`;
    const ratioOf = (one: Name, other: Name) => median(times[one].map((time, round) => time / times[other][round]!));
    const self = ratioOf('the page by hand again', 'the page by hand');
    const ratio = median(
      times['the app'].map(
        (time, round) => (2 * time) / (times['the page by hand'][round]! + times['the page by hand again'][round]!),
      ),
    );
    console.log(`${INSTRUMENTS} instruments, ${CHANGES_A_SECOND} price changes a second, ${ROUNDS} rounds`);
    for (const name of names) console.log(`${name}: its main thread is busy ${share(name)} of the time`);
    console.log('the figures on all pages are those of the stream');
    console.log(`the page by hand against itself: ${self.toFixed(3)} (0.95 to 1.05)`);
    console.log(`ratio ${ratio.toFixed(3)} (aim: at most ${AIM}, limit ${LIMIT})`);
    process.exitCode = ratio > LIMIT || self < 0.95 || self > 1.05 ? 1 : 0;
  } finally {
    await bench.close();
  }
}

void main();
