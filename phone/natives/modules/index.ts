/*
 * Serves the simulated native modules to the script through the global `nativeModuleProxy`. The
 * first read of a name builds the module: missing methods are filled in, functions are wrapped so
 * that `measureNativeWork` runs them, and the result is kept for later reads.
 */
import { defineReadOnlyGlobal } from '../reactNativeGlobals';
import { measureNativeWork } from '../eventLoop';
import { environment, isAndroid, noop, packageInfo } from '../engineEnvironment';
import { androidModules } from './androidModules';
import { commonModules } from './commonModules';
import { cxxModules } from './cxxModules';
import { iosModules } from './iosModules';
import { workletModules } from '../worklets';

export type Module = Record<string, unknown>;

/**
 * Later entries replace earlier ones as whole modules, without merging their methods. A platform
 * module therefore wins over a common one of the same name.
 */
const nativeModules: Record<string, Module> = {
  ...cxxModules,
  ...commonModules,
  ...(isAndroid ? androidModules : iosModules),
  ...workletModules,
};

/**
 * Adds a no-op for each method that the installed packages declare but `implementation` lacks. Warns about methods of
 * `implementation` that are no longer declared.
 */
function addMissingMethods(name: string, implementation: Module): Module {
  const declared = packageInfo.modules[name];
  if (!declared) return implementation;
  // Methods declared as asynchronous must return a promise even when they do nothing, because
  // callers may chain on the result.
  const noOps = Object.entries(declared).map(([method, isAsync]) => [
    method,
    isAsync ? () => Promise.resolve(null) : noop,
  ]);
  for (const method in implementation)
    if (!(method in declared))
      environment.report('warning', `${name}.${method} is simulated, but no installed package declares it any more`);
  return { ...Object.fromEntries(noOps), ...implementation };
}

/**
 * The method is called without a `this`, so implementations must not depend on it. Values that
 * aren't functions pass through unchanged.
 */
const createMeasuredMethod = (method: unknown) =>
  typeof method === 'function'
    ? (...args: unknown[]) => measureNativeWork(() => (method as (...all: unknown[]) => unknown)(...args))
    : method;

/** Installs each module as an empty object with its methods on the prototype, as TurboModuleBinding.cpp does. */
export function installNativeModules() {
  const loadedModules = new Map<string, unknown>();
  const createModule = (name: string) => {
    const implementation = nativeModules[name];
    if (!implementation) return null;
    const methods = Object.entries(addMissingMethods(name, implementation)).map(([method, run]) => [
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
          // Symbols and `__esModule` are read by the language and by module interop, not as module
          // names.
          if (typeof name !== 'string' || name === '__esModule') return undefined;
          // Tests with `has` because an unknown module is stored as null, which also counts as
          // loaded.
          if (!loadedModules.has(name)) loadedModules.set(name, createModule(name));
          return loadedModules.get(name);
        },
      },
    ),
  );
}
