import { now } from '~/platform/clock';
import { installCrashReporter } from '~/platform/crashReporting';
import { type Sandbox } from '~sandbox';
import { interceptNetwork } from './interceptNetwork';

/** Records the app's requests and logs, and replaces `Date.now` and `setTimeout`, until `restore` is called. */
export function interceptAppGlobals(sandbox: Sandbox) {
  const network = interceptNetwork(sandbox);
  const logs: string[] = [];
  const restoreFunctions = [
    replaceProperty(globalThis, 'fetch', network.fetch),
    replaceProperty(globalThis, 'WebSocket', network.WebSocket),
    replaceProperty(Date, 'now', now),
    // Lists render additional rows after a real delay, which could end before or after a response. Without the delay,
    // the order of events is always the same.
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
      // The device mocks store the arguments of all calls, so memory use would keep growing.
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
