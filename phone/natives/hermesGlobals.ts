import { environment, noop } from './engineEnvironment';

// What the phones' script engine has beyond the language, and what it lacks.

const engineGlobals = globalThis as unknown as Record<string, unknown>;

// React Native brings a Promise of its own unless it sees this.
engineGlobals.HermesInternal = {
  hasPromise: () => true,
  useEngineQueue: () => true,
  enablePromiseRejectionTracker: noop,
  getRuntimeProperties: () => ({ 'OSS Release Version': 'stand-in', Build: 'Release', 'Bytecode Version': 98 }),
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

/** For the layout alone. */
export const { Segmenter } = Intl;
for (const name of ['PluralRules', 'RelativeTimeFormat', 'ListFormat', 'DisplayNames', 'Segmenter', 'Locale'])
  delete (Intl as unknown as Record<string, unknown>)[name];

// Its texts of a time end with the offset and know no name of the zone.
for (const name of ['toString', 'toTimeString'] as const) {
  const write = Date.prototype[name];
  Date.prototype[name] = function withoutZone() {
    return write.call(this).replace(/ \(.*\)$/, '');
  };
}

// The sandbox's time, held or running.
const time = () => environment.time();
Date.now = time;
engineGlobals.Date = new Proxy(Date, {
  construct: (target, args, caller) => Reflect.construct(target, args.length > 0 ? args : [time()], caller) as Date,
});
