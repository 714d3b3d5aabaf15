import { now } from '~/platform/clock';
import { installCrashReporter } from '~/platform/crashReporting';
import { type Sandbox } from '~sandbox';
import { tapLine } from './line';

/** Leads all that the app sends and says through here, in the sandbox's time, until `giveBack`. */
export function takeOver(sandbox: Sandbox) {
  const line = tapLine(sandbox);
  const logs: string[] = [];
  const restore = [
    swap(globalThis, 'fetch', line.fetch),
    swap(globalThis, 'WebSocket', line.WebSocket),
    swap(Date, 'now', now),
    // Lists draw further rows after a moment of the machine's time, which comes now before an answer and now after it.
    swap(globalThis, 'setTimeout', ((run: () => void) => setImmediate(run)) as unknown as typeof setTimeout),
    swap(globalThis, 'clearTimeout', ((turn) => clearImmediate(turn as never)) as typeof clearTimeout),
    ...(['log', 'info', 'warn', 'error'] as const).map((level) =>
      swap(console, level, (...words: unknown[]) => void logs.push(words.map(String).join(' '))),
    ),
  ];
  installCrashReporter((report) => void logs.push(JSON.stringify(report)));
  return {
    line,
    logs,
    giveBack: () => {
      for (const undo of restore) undo();
      installCrashReporter();
      // The device's stand-ins note each call with what it was given, and would keep all that a storm has opened.
      jest.clearAllMocks();
    },
  };
}

function swap<Owner extends object, Name extends keyof Owner>(owner: Owner, name: Name, value: Owner[Name]) {
  const former = owner[name];
  owner[name] = value;
  return () => {
    owner[name] = former;
  };
}
