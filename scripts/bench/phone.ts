// What live prices and a start cost the script of a phone, beside small apps of the same libraries. `npm run bench:phone`
import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { createHost } from '../../host';
import { readAddress } from '../../host/settings';
import { type Engine, startEngine } from '../../phone/engine';
import type { Props } from '../../phone/natives/shadowTree';
import { openPhone } from '../../phone/support/openPhone';
import { withAll } from '../../phone/support/views';
import { type Sandbox, startSandbox } from '../../sandbox';
import { gatewayOf, inTurn, median, pause } from './harness';

const rows = ['EURUSD', 'GBPUSD', 'USDJPY', 'AUDUSD', 'USDCAD', 'USDCHF', 'EURGBP', 'EURJPY', 'XAUUSD'];

/** Of all rows together: on a usual day, and when markets are in turmoil. */
const rates = [
  { changesASecond: 26, limit: 4 },
  { changesASecond: 500, limit: 1.8 },
];
const WARM_UP_MS = 5000;
/** Together a minute. */
const ROUNDS = 24;
const ROUND_MS = 2500;

const STARTS = 15;
const START_LIMIT = 3.5;

/** An app on a phone of its own. */
type Running = { name: string; engine: Engine; texts(): string[]; close(): void };

async function openApp(sandbox: Sandbox): Promise<Running> {
  return { name: 'the app', ...(await openPhone(sandbox, 'android')) };
}

async function openSmallApp(sandbox: Sandbox, name: 'EmptyApp' | 'LiveTexts', properties: Props): Promise<Running> {
  const { bridge } = createHost({ ...readAddress(''), url: sandbox.url });
  const engine = await startEngine({
    system: 'android',
    sandboxUrl: sandbox.url,
    bridge,
    time: () => sandbox.clock.now(),
    script: '.cache/phoneApps.js',
  });
  engine.natives.mount(1, name, properties);
  const texts = () => withAll(engine.natives.look(1)).map(({ text = '' }) => text);
  return { name, engine, texts, close: () => engine.close() };
}

async function firstPrice(running: Running) {
  for (let looks = 0; looks < 3000; looks += 1) {
    if (running.texts().some((text) => /^\d+\.\d{2,}$/.test(text))) return;
    await pause(10);
  }
  throw new Error(`${running.name} shows no price, but ${running.texts().join(' | ') || 'nothing'}`);
}

setFlagsFromString('--expose_gc');
const collectGarbage = runInNewContext('gc') as () => void;

/** How long the script itself has worked so far, without the natives' part. */
const workOf = ({ engine }: Running) => engine.natives.spent.all - engine.natives.spent.natives;

type Verdict = { what: string; ratio: number; limit: number };

async function measureStart(sandbox: Sandbox, properties: Props): Promise<Verdict> {
  const app: number[] = [];
  const empty: number[] = [];
  const openers = [
    { times: app, open: () => openApp(sandbox) },
    { times: empty, open: () => openSmallApp(sandbox, 'EmptyApp', properties) },
  ];
  // The first round only warms up the machine.
  for (let round = 0; round <= STARTS; round += 1)
    for (const { times, open } of inTurn(openers, round)) {
      // Else the next app would clear away what the last one has left.
      await pause(50);
      collectGarbage();
      const running = await open();
      await firstPrice(running);
      if (round > 0) times.push(workOf(running));
      running.close();
    }
  const [ofApp, ofEmpty] = [median(app), median(empty)];
  console.log(`script up to the first price: the app ${ofApp.toFixed()} ms, the empty app ${ofEmpty.toFixed()} ms`);
  return { what: 'start', ratio: ofApp / ofEmpty, limit: START_LIMIT };
}

async function measurePrices(sandbox: Sandbox, properties: Props): Promise<Verdict[]> {
  const running = [await openApp(sandbox), await openSmallApp(sandbox, 'LiveTexts', properties)];
  for (const one of running) await firstPrice(one);
  const verdicts: Verdict[] = [];
  for (const { changesASecond, limit } of rates) {
    sandbox.control.prices({ tickMs: Math.round((rows.length * 1000) / changesASecond) });
    await pause(WARM_UP_MS);
    const rounds = running.map(() => [] as number[]);
    for (let round = 0; round < ROUNDS; round += 1) {
      const before = running.map(workOf);
      await pause(ROUND_MS);
      running.forEach((one, index) => rounds[index]!.push(workOf(one) - before[index]!));
    }
    const [app, texts] = rounds.map((times) => (median(times) * ROUNDS) / 1000) as [number, number];
    const what = `a minute of prices, ${changesASecond} changes a second`;
    console.log(`${what}: the app ${app.toFixed(2)} s, nine texts ${texts.toFixed(2)} s`);
    verdicts.push({ what, ratio: app / texts, limit });
  }
  for (const one of running) one.close();
  return verdicts;
}

async function main() {
  const sandbox = await startSandbox();
  const { send, address: gateway, token } = gatewayOf(sandbox);
  const properties = { gateway, token, instruments: rows };
  sandbox.control.markets({ open: true });
  const favourites = rows.map((id) => ({ id }));
  await send('/instruments/favourites', 'PUT', favourites);

  // Prices first: a phone starts an app once, and after many starts the engine runs all of them slower.
  const verdicts = [...(await measurePrices(sandbox, properties)), await measureStart(sandbox, properties)];
  await sandbox.close();
  for (const { what, ratio, limit } of verdicts) {
    console.log(`${what}: ratio ${ratio.toFixed(2)} (limit ${limit})`);
    if (!(ratio <= limit)) process.exitCode = 1;
  }
}

main().catch((error: unknown) => {
  console.error(`It could not be measured: ${String(error)}`);
  process.exit(1);
});
