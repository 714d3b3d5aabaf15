import { defineReadOnlyGlobal } from '../reactNativeGlobals';
import { measureNativeWork } from '../eventLoop';
import { environment, isAndroid, noop, packageInfo } from '../engineEnvironment';
import { androidModules } from './androidModules';
import { commonModules } from './commonModules';
import { cxxModules } from './cxxModules';
import { iosModules } from './iosModules';
import { workletModules } from '../worklets';

export type Module = Record<string, unknown>;

const nativeModules: Record<string, Module> = {
  ...cxxModules,
  ...commonModules,
  ...(isAndroid ? androidModules : iosModules),
  ...workletModules,
};

/**
 * Adds a no-op for each method that the installed packages declare but `own` lacks. Warns about methods of `own` that
 * are no longer declared.
 */
function addMissingMethods(name: string, own: Module): Module {
  const declared = packageInfo.modules[name];
  if (!declared) return own;
  const silent = Object.entries(declared).map(([method, isAsync]) => [
    method,
    isAsync ? () => Promise.resolve(null) : noop,
  ]);
  for (const method in own)
    if (!(method in declared)) environment.report('warning', `${name}.${method}: no package asks for it any more`);
  return { ...Object.fromEntries(silent), ...own };
}

const createMeasuredMethod = (method: unknown) =>
  typeof method === 'function'
    ? (...args: unknown[]) => measureNativeWork(() => (method as (...all: unknown[]) => unknown)(...args))
    : method;

/** Installs each module as an empty object with its methods on the prototype, as TurboModuleBinding.cpp does. */
export function installNativeModules() {
  const known = new Map<string, unknown>();
  const find = (name: string) => {
    const own = nativeModules[name];
    if (!own) return null;
    const methods = Object.entries(addMissingMethods(name, own)).map(([method, run]) => [
      method,
      createMeasuredMethod(run),
    ]);
    return Object.create(Object.fromEntries(methods));
  };
  defineReadOnlyGlobal(
    'nativeModuleProxy',
    new Proxy(
      {},
      {
        get(_target, name) {
          if (typeof name !== 'string' || name === '__esModule') return undefined;
          if (!known.has(name)) known.set(name, find(name));
          return known.get(name);
        },
      },
    ),
  );
}
