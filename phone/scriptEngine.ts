import { createHash } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import { createContext, runInContext, Script } from 'node:vm';
import { buildSync } from 'esbuild';
import { readNativePackageInfo } from './readNativePackageInfo';
import type { NativeSide } from './natives';
import type { EngineEnvironment, PhoneScreen, PhoneSystem, Report } from './natives/engineEnvironment';
import { connectToSandbox } from './network';

const root = join(__dirname, '..');

/** The part of the host app that the native side uses. */
type HostBridge = {
  dispatch(message: never): void;
  listen(handler: (event: unknown) => void): () => void;
};

type ScriptEngineOptions = {
  system: PhoneSystem;
  sandboxUrl: string;
  bridge: HostBridge;
  time: () => number;
  screen?: PhoneScreen;
  /** Path of the script to run. Defaults to this app's script. */
  script?: string;
};

export const defaultScreen: PhoneScreen = { width: 390, height: 800, fontScale: 1 };

let nativeSideCode: string | undefined;
/** Bundles the simulated native side into a single script. */
function bundleNativeSide() {
  const { outputFiles } = buildSync({
    entryPoints: [join(__dirname, 'natives', 'index.ts')],
    bundle: true,
    write: false,
    format: 'iife',
    target: 'es2022',
    // Yoga's loader reads this value but doesn't need it.
    define: { 'import.meta.url': '""' },
  });
  return outputFiles[0]!.text;
}

/** Returns the path of the app bundle that `npm test` builds for this platform. */
function getAppScriptPath(system: PhoneSystem) {
  const folder = join(root, '.cache', 'phone', system, '_expo', 'static', 'js', system);
  return join(
    folder,
    readdirSync(folder).find((file) => file.endsWith('.js'))!,
  );
}

const scriptCache = new Map<string, Script>();
/** Compiles a script. The result is cached, because all engines can use it. */
function loadScript(file: string) {
  const script = scriptCache.get(file) ?? new Script(readFileSync(file, 'utf8'), { filename: basename(file) });
  scriptCache.set(file, script);
  return script;
}

const nativePackageInfo = JSON.stringify(readNativePackageInfo());

/** Starts a script engine that runs the app's script on the simulated native side. */
export async function startScriptEngine(options: ScriptEngineOptions) {
  const { system, sandboxUrl, bridge, time, screen = defaultScreen, script = getAppScriptPath(system) } = options;
  const reports: Report[] = [];
  const network = connectToSandbox(sandboxUrl);
  const machine: EngineEnvironment = {
    system,
    screen,
    packageInfo: nativePackageInfo,
    now: () => performance.now(),
    time,
    fetch: network.fetch,
    socket: network.socket,
    digest: (algorithm, data) => createHash(algorithm.replace('-', '')).update(data).digest(),
    host: {
      dispatch: (message) => bridge.dispatch(JSON.parse(JSON.stringify(message)) as never),
      callMethod(name, resolve, reject) {
        const run = (bridge as unknown as Record<string, (() => Promise<unknown>) | undefined>)[name];
        Promise.resolve(run?.()).then(resolve, (error: Error) => reject(error.message));
      },
    },
    report: (kind, text) => void reports.push({ kind, text }),
  };

  const context = createContext(Object.create(null));
  Object.assign(context, { machine, atob, btoa });
  nativeSideCode ??= bundleNativeSide();
  runInContext(nativeSideCode, context, { filename: 'natives.js' });
  const { natives } = context as { natives: NativeSide };
  delete context.natives;
  await natives.install();
  const stopListening = bridge.listen((event) => natives.sendHostEvent(event));

  /** Runs script code and resolves once its microtasks have finished. */
  const work = (run: () => void) =>
    new Promise<void>((done) => {
      natives.startWorkTimer();
      run();
      // `nextTick` is called in a microtask, so its callback runs after all remaining microtasks.
      queueMicrotask(() =>
        process.nextTick(() => {
          natives.stopWorkTimer();
          done();
        }),
      );
    });
  await work(() => void loadScript(script).runInContext(context));
  natives.markAppScriptLoaded();

  let isRunning = true;
  let timer: NodeJS.Timeout | undefined;
  let immediate: NodeJS.Immediate | undefined;
  /** Runs the next task if it is due, and schedules the next turn of the event loop. */
  async function turn() {
    const idle = natives.getIdleTime();
    if (idle === 0) await work(natives.runNextTask);
    if (!isRunning) return;
    if (idle === 0) immediate = setImmediate(() => void turn());
    // External events such as responses don't wake the engine, so it polls for new tasks at least every 5 ms.
    else timer = setTimeout(() => void turn(), Math.min(idle, 5));
  }
  void turn();

  return {
    natives,
    reports,
    requests: network.requests,
    close() {
      isRunning = false;
      clearTimeout(timer);
      clearImmediate(immediate);
      stopListening();
      network.close();
    },
  };
}
export type ScriptEngine = Awaited<ReturnType<typeof startScriptEngine>>;
