import { engine, handleError } from './globals';
import { markStale } from './layout';
import { enqueue, now, timers } from './loop';
import { facts, machine, nothing } from './machine';
import { boxOf } from './places';
import { contentOf, packed, packers, type Realm, type Scope, unpack } from './serializables';
import { listenFirst } from './events';
import { overlay, type Props, type ShadowNode } from './shadowTree';
import { command } from './views';

// The second script realm, in which animations run on phones, with what react-native-worklets and
// react-native-reanimated expect of their own native sides. An update of either shows here first.

type Call = (...args: unknown[]) => unknown;

const languageNames =
  'Object Array Map Set WeakMap WeakSet WeakRef Error TypeError RangeError RegExp Math JSON Number String Boolean Symbol ' +
  'Date Promise Proxy Reflect ArrayBuffer DataView Uint8Array Int8Array Uint8ClampedArray Int16Array Uint16Array ' +
  'Int32Array Uint32Array Float32Array Float64Array BigInt Function isNaN isFinite parseInt parseFloat';
/** The realm's own; as globals they would reach into the script's. */
const ownNames = [
  'requestAnimationFrame',
  'cancelAnimationFrame',
  'setTimeout',
  'clearTimeout',
  'setInterval',
  'clearInterval',
  'setImmediate',
  'clearImmediate',
  'queueMicrotask',
];

const ui: Scope = {};
const script: Realm = { scope: engine, known: new WeakMap() };
const animations: Realm = { scope: ui, known: new WeakMap() };

const consoleOfUi = Object.fromEntries(
  ['log', 'warn', 'error', 'info', 'debug', 'assert'].map((level) => [
    level,
    (...args: unknown[]) => (ui.console as Record<string, Call> | undefined)?.[level]?.(...args),
  ]),
);
const compile = (code: string): unknown => {
  const names = ['globalThis', 'global', 'self', 'window', 'require', 'performance', 'console', '_WORKLET', '__DEV__'];
  const own = ownNames.map(
    (name) =>
      (...args: unknown[]) =>
        (ui[name] as Call)(...args),
  );
  // oxlint-disable-next-line typescript/no-implied-eval -- As text is how worklets cross between realms.
  const make = new Function(...names, ...ownNames, `return (${code}\n)`) as Call;
  return make(ui, ui, undefined, undefined, undefined, ui.performance, consoleOfUi, true, false, ...own);
};

function onUi(run: () => unknown) {
  try {
    return run();
  } catch (error) {
    handleError(error);
    return undefined;
  }
}
const runThere = (worklet: unknown) => (unpack(worklet, animations) as Call)();
const endTurn = () => onUi(() => (ui.__callMicrotasks as Call | undefined)?.());
const schedule = (...worklets: unknown[]) =>
  enqueue(() => {
    for (const worklet of worklets) onUi(() => runThere(worklet));
    endTurn();
  });

/** What both realms find as `__workletsModuleProxy`. */
function proxyFor(realm: Realm) {
  const runSync = (worklet: unknown) => {
    const result = runThere(worklet);
    return result === undefined ? undefined : unpack(result, realm);
  };
  return {
    ...packers,
    loadUnpackers(...parts: string[]) {
      for (let index = 0; index < parts.length; index += 3) (compile(parts[index]!) as Call)();
    },
    registerCustomSerializable(determine: unknown, pack: unknown, unpackIt: unknown, typeId: number) {
      const known = (ui.__customSerializationRegistry ??= []) as unknown[];
      known[typeId] = {
        determine: unpack(determine, animations),
        pack: unpack(pack, animations),
        unpack: unpack(unpackIt, animations),
      };
    },
    createShareable(hostId: number, initial: unknown, isSync: boolean, decorateHost: unknown, decorateGuest: unknown) {
      const made = packed('shareable', initial, { hostId, decorateHost, decorateGuest });
      if (isSync) unpack(made, animations);
      return made;
    },
    scheduleOnRN: (run: unknown, args?: unknown) =>
      void enqueue(() => (contentOf(run).value as Call)(...(args ? (unpack(args, script) as unknown[]) : []))),
    scheduleOnUI: (list: unknown) => void schedule(...(contentOf(list).value as unknown[])),
    scheduleOnRuntimeWithId: (_id: number, worklet: unknown) => void schedule(worklet),
    scheduleOnRuntime: (_runtime: unknown, worklet: unknown) => void schedule(worklet),
    runOnUISync: runSync,
    runOnRuntimeSyncWithId: (_id: number, worklet: unknown) => runSync(worklet),
    runOnRuntimeSync: (_runtime: unknown, worklet: unknown) => runSync(worklet),
    createWorkletRuntime: () => ({}),
    handlePromise: (settle: unknown, value: unknown) =>
      void enqueue(() => (contentOf(settle).value as Call)(unpack(value, script))),
    createSynchronizable: (held: unknown) => packed('synchronizable', undefined, { held }),
    synchronizableGetDirty: (item: unknown) => unpack(contentOf(item).more.held, realm),
    synchronizableGetBlocking: (item: unknown) => unpack(contentOf(item).more.held, realm),
    synchronizableSetBlocking: (item: unknown, value: unknown) => void (contentOf(item).more.held = value),
    synchronizableLock: nothing,
    synchronizableUnlock: nothing,
    reportFatalErrorOnJS: (message: string, stack: string) => machine.report('error', `${message}\n${stack}`),
    getStaticFeatureFlag: (name: string) => !!facts.staticFlags.worklets?.[name],
    setDynamicFeatureFlag: nothing,
    getUIRuntimeHolder: () => ({}),
    getUISchedulerHolder: () => ({}),
  };
}

type Update = { shadowNodeWrapper: ShadowNode; updates: Props };

Object.assign(
  ui,
  Object.fromEntries(languageNames.split(' ').map((name) => [name, engine[name]])),
  // Inside the realm the packers have names of its own.
  Object.fromEntries(Object.entries(packers).map(([name, pack]) => [`_${name}`, pack])),
  {
    globalThis: ui,
    global: ui,
    _WORKLET: true,
    __DEV__: false,
    __RUNTIME_KIND: 2,
    __RUNTIME_NAME: 'UI',
    _WORKLETS_BUNDLE_MODE_ENABLED: false,
    HermesInternal: engine.HermesInternal,
    performance: { now },
    _log: nothing,
    _toString: String,
    _beginSection: nothing,
    _endSection: nothing,
    evalWithSourceMap: compile,
    __workletsModuleProxy: proxyFor(animations),
    __nativeRequestAnimationFrame: (callback: (time: number) => void) =>
      void timers.requestAnimationFrame((time) => onUi(() => callback(time))),
    _scheduleOnRuntime: (_runtime: unknown, worklet: unknown) => void schedule(worklet),
    // UIRuntimeDecorator.cpp of reanimated
    _updateProps(operations: Update[]) {
      for (const { shadowNodeWrapper, updates } of operations) {
        const { family } = shadowNodeWrapper;
        if (!family) continue;
        markStale(family);
        overlay(family, updates);
      }
    },
    _dispatchCommand: (item: ShadowNode | undefined, name: string, args: unknown[]) =>
      item && command(item.family, name, args),
    _measure(item: ShadowNode | undefined) {
      const box = item && boxOf(item.family);
      if (!box) return { x: -1234567 };
      const { left, top } = item.family.frame!;
      return { x: left, y: top, width: box.width, height: box.height, pageX: box.x, pageY: box.y };
    },
    _getAnimationTimestamp: now,
    _notifyAboutProgress: nothing,
    _notifyAboutEnd: nothing,
    _setGestureState: nothing,
    _obtainProp: () => '',
    _maybeFlushUIUpdatesQueue: nothing,
  },
);

type Handler = { worklet: unknown; event: string; tag: number };

/** What the script finds as `__reanimatedModuleProxy`; transitions of styles end at once. */
function reanimatedProxy() {
  const handlers = new Map<number, Handler>();
  let next = 1;
  listenFirst((family, type, payload) => {
    const name = type.replace(/^top/, 'on');
    for (const { worklet, event, tag } of handlers.values())
      if (event === name && (tag === -1 || tag === family.tag))
        onUi(() => (unpack(worklet, animations) as Call)(now(), { ...payload, eventName: `${family.tag}${name}` }));
  });
  const silent =
    'configureLayoutAnimationBatch setShouldAnimateExitingForTag setDynamicFeatureFlag unsubscribeFromKeyboardEvents ' +
    'unregisterSensor setViewStyle markNodeAsRemovable unmarkNodeAsRemovable registerCSSKeyframes unregisterCSSKeyframes ' +
    'applyCSSAnimations unregisterCSSAnimations runCSSTransition unregisterCSSTransition registerPseudoStyles unregisterPseudoStyles';
  return {
    ...Object.fromEntries(silent.split(' ').map((name) => [name, nothing])),
    registerEventHandler(worklet: unknown, event: string, tag: number) {
      handlers.set(next, { worklet, event, tag });
      return next++;
    },
    unregisterEventHandler: (id: number) => void handlers.delete(id),
    getViewProp: (_item: unknown, _name: string, tell?: (value: string) => void) => tell?.(''),
    getStaticFeatureFlag: (name: string) => !!facts.staticFlags.reanimated?.[name],
    subscribeForKeyboardEvents: () => next++,
    registerSensor: () => -1,
    getSettledUpdates: () => [],
  };
}

export const workletModules = {
  WorkletsModule: {
    installTurboModule() {
      Object.assign(engine, {
        _WORKLET: false,
        _WORKLETS_BUNDLE_MODE_ENABLED: false,
        _WORKLETS_VERSION_CPP: facts.versions.worklets,
        __workletsModuleProxy: proxyFor(script),
      });
      return true;
    },
    start: () => true,
  },
  ReanimatedModule: {
    installTurboModule() {
      Object.assign(engine, {
        _REANIMATED_VERSION_CPP: facts.versions.reanimated,
        _REANIMATED_IS_REDUCED_MOTION: false,
        __reanimatedModuleProxy: reanimatedProxy(),
      });
      return true;
    },
  },
};
