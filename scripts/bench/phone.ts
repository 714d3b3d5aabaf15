// `npm run bench:phone`: measures how long the trading app's script runs on a simulated phone, at startup and while
// prices change. The baselines are small apps.
import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { createHost } from '../../host';
import { parseSettingsUrl } from '../../host/settings';
import { type ScriptEngine, startScriptEngine } from '../../phone/scriptEngine';
import type { Props } from '../../phone/natives/shadowTree';
import { openPhone } from '../../phone/support/openPhone';
import { flattenElements } from '../../phone/support/screenElementQueries';
import { type Sandbox, startSandbox } from '../../sandbox';
import { createGatewayClient, median, pause, rotateOrder } from './runBenchmark';

const instrumentIds = ['EURUSD', 'GBPUSD', 'USDJPY', 'AUDUSD', 'USDCAD', 'USDCHF', 'EURGBP', 'EURJPY', 'XAUUSD'];

/** Total price changes per second across all rows, on a normal day and in a very volatile market. */
const priceRates = [
  { changesPerSecond: 26, limit: 4 },
  { changesPerSecond: 500, limit: 1.8 },
];
const WARM_UP_MS = 5000;
/** For each price rate, the rounds take one minute in total. */
const ROUNDS = 24;
const ROUND_MS = 2500;

const START_ROUNDS = 15;
const MAX_START_RATIO = 3.5;

/** An app that runs on its own simulated phone. */
type RunningApp = { name: string; engine: ScriptEngine; texts(): string[]; close(): void };

async function openTradingApp(sandbox: Sandbox): Promise<RunningApp> {
  return { name: 'App', ...(await openPhone(sandbox, 'android')) };
}

async function openComparisonApp(
  sandbox: Sandbox,
  name: 'EmptyApp' | 'LivePrices',
  properties: Props,
): Promise<RunningApp> {
  const { bridge } = createHost({ ...parseSettingsUrl(''), url: sandbox.url });
  const engine = await startScriptEngine({
    system: 'android',
    sandboxUrl: sandbox.url,
    bridge,
    time: () => sandbox.clock.now(),
    script: '.cache/phoneApps.js',
  });
  engine.natives.mount(1, name, properties);
  const texts = () => flattenElements(engine.natives.getScreenElements(1)).map(({ text = '' }) => text);
  return { name, engine, texts, close: () => engine.close() };
}

async function waitForFirstPrice(running: RunningApp) {
  for (let attempts = 0; attempts < 3000; attempts += 1) {
    if (running.texts().some((text) => /^\d+\.\d{2,}$/.test(text))) return;
    await pause(10);
  }
  throw new Error(`${running.name} shows no price. Visible text: "${running.texts().join(' | ')}"`);
}

setFlagsFromString('--expose_gc');
const collectGarbage = runInNewContext('gc') as () => void;

/** Returns how long the script has run so far, without the time spent in native functions. */
const getScriptTime = ({ engine }: RunningApp) =>
  engine.natives.scriptWorkTime.total - engine.natives.scriptWorkTime.natives;

type BenchmarkResult = { label: string; ratio: number; limit: number };

async function measureStartup(sandbox: Sandbox, properties: Props): Promise<BenchmarkResult> {
  const app: number[] = [];
  const empty: number[] = [];
  const openers = [
    { times: app, open: () => openTradingApp(sandbox) },
    { times: empty, open: () => openComparisonApp(sandbox, 'EmptyApp', properties) },
  ];
  // The first round is only a warm-up.
  for (let round = 0; round <= START_ROUNDS; round += 1)
    for (const { times, open } of rotateOrder(openers, round)) {
      // Otherwise the garbage of the previous app would be collected while the next one is measured.
      await pause(50);
      collectGarbage();
      const running = await open();
      await waitForFirstPrice(running);
      if (round > 0) times.push(getScriptTime(running));
      running.close();
    }
  const [appTime, emptyAppTime] = [median(app), median(empty)];
  console.log(`Script time until the first price: app ${appTime.toFixed()} ms, empty app ${emptyAppTime.toFixed()} ms`);
  return { label: 'Start', ratio: appTime / emptyAppTime, limit: MAX_START_RATIO };
}

async function measurePriceUpdates(sandbox: Sandbox, properties: Props): Promise<BenchmarkResult[]> {
  const running = [await openTradingApp(sandbox), await openComparisonApp(sandbox, 'LivePrices', properties)];
  for (const app of running) await waitForFirstPrice(app);
  const results: BenchmarkResult[] = [];
  for (const { changesPerSecond, limit } of priceRates) {
    sandbox.control.prices({ tickMs: Math.round((instrumentIds.length * 1000) / changesPerSecond) });
    await pause(WARM_UP_MS);
    const rounds = running.map(() => [] as number[]);
    for (let round = 0; round < ROUNDS; round += 1) {
      const before = running.map(getScriptTime);
      await pause(ROUND_MS);
      running.forEach((app, index) => rounds[index]!.push(getScriptTime(app) - before[index]!));
    }
    const [app, livePrices] = rounds.map((times) => (median(times) * ROUNDS) / 1000) as [number, number];
    const label = `${changesPerSecond} price changes per second`;
    console.log(`Script time per minute with ${label}: app ${app.toFixed(2)} s, small app ${livePrices.toFixed(2)} s`);
    results.push({ label, ratio: app / livePrices, limit });
  }
  for (const app of running) app.close();
  return results;
}

async function runPhoneBenchmark() {
  const sandbox = await startSandbox();
  const { send, address: gateway, token } = createGatewayClient(sandbox);
  const properties = { gateway, token, instruments: instrumentIds };
  sandbox.control.markets({ open: true });
  const favourites = instrumentIds.map((id) => ({ id }));
  await send('/instruments/favourites', 'PUT', favourites);

  // Prices are measured first, because the engine runs all apps more slowly after many starts. A real phone starts an
  // app only once.
  const results = [...(await measurePriceUpdates(sandbox, properties)), await measureStartup(sandbox, properties)];
  await sandbox.close();
  for (const { label, ratio, limit } of results) {
    console.log(`${label}: ratio ${ratio.toFixed(2)} (limit ${limit})`);
    if (!(ratio <= limit)) process.exitCode = 1;
  }
}

runPhoneBenchmark().catch((error: unknown) => {
  console.error(`The benchmark failed: ${String(error)}`);
  process.exit(1);
});
