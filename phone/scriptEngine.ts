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

/** What the natives know of the app that mounts the screens. */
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
  /** The file of another app's script. */
  script?: string;
};

export const defaultScreen: PhoneScreen = { width: 390, height: 800, letters: 1 };

let nativeSideCode: string | undefined;
/** The natives as one script for the engine. */
function bundleNativeSide() {
  const { outputFiles } = buildSync({
    entryPoints: [join(__dirname, 'natives', 'index.ts')],
    bundle: true,
    write: false,
    format: 'iife',
    target: 'es2022',
    // The layout's own loader asks where it lies, and needs no answer.
    define: { 'import.meta.url': '""' },
  });
  return outputFiles[0]!.text;
}

/** The app's script, as `npm test` builds it for a phone. */
function getAppScriptPath(system: PhoneSystem) {
  const folder = join(root, '.cache', 'phone', system, '_expo', 'static', 'js', system);
  return join(
    folder,
    readdirSync(folder).find((file) => file.endsWith('.js'))!,
  );
}

const scriptCache = new Map<string, Script>();
/** Reads a script once for all engines. */
function loadScript(file: string) {
  const script = scriptCache.get(file) ?? new Script(readFileSync(file, 'utf8'), { filename: basename(file) });
  scriptCache.set(file, script);
  return script;
}

const nativePackageInfo = JSON.stringify(readNativePackageInfo());

/** Starts a script engine with the app's script on natives of ours. */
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
      ask(name, answer, fail) {
        const run = (bridge as unknown as Record<string, (() => Promise<unknown>) | undefined>)[name];
        Promise.resolve(run?.()).then(answer, (error: Error) => fail(error.message));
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
  const stopHearing = bridge.listen((event) => natives.sendHostEvent(event));

  /** Lets the script work, until all that it promised has happened. */
  const work = (run: () => void) =>
    new Promise<void>((done) => {
      natives.startWorkTimer();
      run();
      // The first tick after a microtask comes when there are no more of them.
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
  /** One task per turn. */
  async function turn() {
    const idle = natives.getIdleTime();
    if (idle === 0) await work(natives.runNextTask);
    if (!isRunning) return;
    if (idle === 0) immediate = setImmediate(() => void turn());
    // What comes from outside wakes nobody, so the engine looks again soon.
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
      stopHearing();
      network.close();
    },
  };
}
export type ScriptEngine = Awaited<ReturnType<typeof startScriptEngine>>;
