import { environment, noop } from './engineEnvironment';

// Adjusts the globals to match those of Hermes, which runs the app's script on real phones.

const engineGlobals = globalThis as unknown as Record<string, unknown>;

// Without this object, React Native installs its own `Promise`.
engineGlobals.HermesInternal = {
  hasPromise: () => true,
  useEngineQueue: () => true,
  enablePromiseRejectionTracker: noop,
  getRuntimeProperties: () => ({ 'OSS Release Version': 'simulated', Build: 'Release', 'Bytecode Version': 98 }),
};

const { atob, btoa } = globalThis;
engineGlobals.atob = (text: string) => atob(text);
engineGlobals.btoa = (text: string) => btoa(text);

engineGlobals.TextEncoder = class {
  encoding = 'utf-8';
  encode(text = '') {
    return Uint8Array.from(encodeURIComponent(text).match(/%..|./g) ?? [], (part) =>
      part.length > 1 ? Number.parseInt(part.slice(1), 16) : part.charCodeAt(0),
    );
  }
};

/** Kept for measuring text, because `Intl.Segmenter` is removed below. */
export const { Segmenter } = Intl;
for (const name of ['PluralRules', 'RelativeTimeFormat', 'ListFormat', 'DisplayNames', 'Segmenter', 'Locale'])
  delete (Intl as unknown as Record<string, unknown>)[name];

// Hermes formats dates with the time zone's offset, but without its name.
for (const name of ['toString', 'toTimeString'] as const) {
  const write = Date.prototype[name];
  Date.prototype[name] = function withoutZone() {
    return write.call(this).replace(/ \(.*\)$/, '');
  };
}

// Uses the sandbox's clock, which may be frozen.
const time = () => environment.time();
Date.now = time;
engineGlobals.Date = new Proxy(Date, {
  construct: (target, args, caller) => Reflect.construct(target, args.length > 0 ? args : [time()], caller) as Date,
});
