import { now } from '~/platform/clock';
import { installCrashReporter } from '~/platform/crashReporting';
import { type Sandbox } from '~sandbox';
import { interceptNetwork } from './interceptNetwork';

/** Leads all that the app sends and says through here, in the sandbox's time, until `giveBack`. */
export function interceptAppGlobals(sandbox: Sandbox) {
  const network = interceptNetwork(sandbox);
  const logs: string[] = [];
  const restoreFunctions = [
    replaceProperty(globalThis, 'fetch', network.fetch),
    replaceProperty(globalThis, 'WebSocket', network.WebSocket),
    replaceProperty(Date, 'now', now),
    // Lists draw further rows after a moment of the machine's time, which comes now before an answer and now after it.
    replaceProperty(globalThis, 'setTimeout', ((run: () => void) => setImmediate(run)) as unknown as typeof setTimeout),
    replaceProperty(globalThis, 'clearTimeout', ((turn) => clearImmediate(turn as never)) as typeof clearTimeout),
    ...(['log', 'info', 'warn', 'error'] as const).map((level) =>
      replaceProperty(console, level, (...words: unknown[]) => void logs.push(words.map(String).join(' '))),
    ),
  ];
  installCrashReporter((report) => void logs.push(JSON.stringify(report)));
  return {
    network,
    logs,
    restore: () => {
      for (const restoreProperty of restoreFunctions) restoreProperty();
      installCrashReporter();
      // The device's stand-ins note each call with what it was given, and would keep all that a storm has opened.
      jest.clearAllMocks();
    },
  };
}

function replaceProperty<Owner extends object, Name extends keyof Owner>(owner: Owner, name: Name, value: Owner[Name]) {
  const originalValue = owner[name];
  owner[name] = value;
  return () => {
    owner[name] = originalValue;
  };
}
