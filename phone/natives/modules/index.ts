import { readOnly } from '../globals';
import { natively } from '../loop';
import { facts, isAndroid, machine, nothing } from '../machine';
import { androidModules } from './android';
import { commonModules } from './common';
import { cxxModules } from './cxx';
import { iosModules } from './ios';
import { workletModules } from '../worklets';

export type Module = Record<string, unknown>;

const modules: Record<string, Module> = {
  ...cxxModules,
  ...commonModules,
  ...(isAndroid ? androidModules : iosModules),
  ...workletModules,
};

/** Methods that nobody has written do nothing: which there are stands in the packages' own files. */
function withAllMethods(name: string, own: Module): Module {
  const declared = facts.modules[name];
  if (!declared) return own;
  const silent = Object.entries(declared).map(([method, isAsync]) => [
    method,
    isAsync ? () => Promise.resolve(null) : nothing,
  ]);
  for (const method in own)
    if (!(method in declared)) machine.report('warning', `${name}.${method}: no package asks for it any more`);
  return { ...Object.fromEntries(silent), ...own };
}

const timed = (method: unknown) =>
  typeof method === 'function'
    ? (...args: unknown[]) => natively(() => (method as (...all: unknown[]) => unknown)(...args))
    : method;

/** To the script a module is an empty object whose methods stand on its prototype (TurboModuleBinding.cpp). */
export function installModules() {
  const known = new Map<string, unknown>();
  const find = (name: string) => {
    const own = modules[name];
    if (!own) return null;
    const methods = Object.entries(withAllMethods(name, own)).map(([method, run]) => [method, timed(run)]);
    return Object.create(Object.fromEntries(methods));
  };
  readOnly(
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
