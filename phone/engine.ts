import { createHash } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import { createContext, runInContext, Script } from 'node:vm';
import { buildSync } from 'esbuild';
import { readFacts } from './facts';
import type { Natives } from './natives';
import type { Machine, Report, Screen, System } from './natives/machine';
import { connectTo } from './network';

const root = join(__dirname, '..');

/** What the natives know of the app that mounts the screens. */
type HostBridge = {
  dispatch(message: never): void;
  listen(handler: (event: unknown) => void): () => void;
};

type Options = {
  system: System;
  sandboxUrl: string;
  bridge: HostBridge;
  time: () => number;
  screen?: Screen;
  /** The file of another app's script. */
  script?: string;
};

export const usualScreen: Screen = { width: 390, height: 800, letters: 1 };

let nativesCode: string | undefined;
/** The natives as one script for the engine. */
function bundleNatives() {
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
function appScript(system: System) {
  const folder = join(root, '.cache', 'phone', system, '_expo', 'static', 'js', system);
  return join(
    folder,
    readdirSync(folder).find((file) => file.endsWith('.js'))!,
  );
}

const scripts = new Map<string, Script>();
/** Reads a script once for all engines. */
function readScript(file: string) {
  const script = scripts.get(file) ?? new Script(readFileSync(file, 'utf8'), { filename: basename(file) });
  scripts.set(file, script);
  return script;
}

const facts = JSON.stringify(readFacts());

/** Starts a script engine with the app's script on natives of ours. */
export async function startEngine(options: Options) {
  const { system, sandboxUrl, bridge, time, screen = usualScreen, script = appScript(system) } = options;
  const reports: Report[] = [];
  const network = connectTo(sandboxUrl);
  const machine: Machine = {
    system,
    screen,
    facts,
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
  nativesCode ??= bundleNatives();
  runInContext(nativesCode, context, { filename: 'natives.js' });
  const { natives } = context as { natives: Natives };
  delete context.natives;
  await natives.install();
  const stopHearing = bridge.listen((event) => natives.tell(event));

  /** Lets the script work, until all that it promised has happened. */
  const work = (run: () => void) =>
    new Promise<void>((done) => {
      natives.beginWork();
      run();
      // The first tick after a microtask comes when there are no more of them.
      queueMicrotask(() =>
        process.nextTick(() => {
          natives.endWork();
          done();
        }),
      );
    });
  await work(() => void readScript(script).runInContext(context));
  natives.becomeReady();

  let isRunning = true;
  let timer: NodeJS.Timeout | undefined;
  let immediate: NodeJS.Immediate | undefined;
  /** One task per turn. */
  async function turn() {
    const idle = natives.idleTime();
    if (idle === 0) await work(natives.takeTurn);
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
export type Engine = Awaited<ReturnType<typeof startEngine>>;
