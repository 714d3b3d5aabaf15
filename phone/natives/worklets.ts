/*
 * Runs worklets in the script's own JavaScript engine, but against a second set of globals,
 * `uiGlobals`, so that they see a separate runtime. Worklets arrive packed; unpacking them with
 * `uiRuntime` gives functions, which run either at once or in a task of the shared event loop.
 * Values meant for the script are unpacked with `scriptRuntime` instead. The script reaches all
 * this through the two proxies that the `installTurboModule` methods put on its globals, while
 * worklets find their own proxy in `uiGlobals`. Property updates, commands and measurements from
 * worklets act directly on the simulated views.
 */
import { engineGlobals, handleError } from './reactNativeGlobals';
import { invalidateLayout } from './layout';
import { enqueueTask, now, timers } from './eventLoop';
import { environment, noop, packageInfo } from './engineEnvironment';
import { getBoxOnScreen } from './viewPositions';
import {
  getPackedValue,
  packValue,
  type RuntimeGlobals,
  type ScriptRuntime,
  serializableFactories,
  unpackValue,
} from './serializables';
import { addNativeEventListener } from './viewEvents';
import { overrideProps, type Props, type ShadowNode } from './shadowTree';
import { runViewCommand } from './viewBehaviour';

// Simulates the UI runtime, in which phones run animations. Provides the native APIs that react-native-worklets and
// react-native-reanimated expect. If an update of either package breaks something, look here first.

type AnyFunction = (...args: unknown[]) => unknown;

/**
 * The parts are joined and then split at single spaces, so a part that another one follows must
 * end with a space, or two names would merge into one.
 */
const languageGlobalNames =
  'Object Array Map Set WeakMap WeakSet WeakRef Error TypeError RangeError RegExp Math JSON Number String Boolean Symbol ' +
  'Date Promise Proxy Reflect ArrayBuffer DataView Uint8Array Int8Array Uint8ClampedArray Int16Array Uint16Array ' +
  'Int32Array Uint32Array Float32Array Float64Array BigInt Function isNaN isFinite parseInt parseFloat';
/**
 * These functions are passed to worklets as parameters, because the globals with the same names belong to the script's
 * runtime.
 */
const uiFunctionNames = [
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

/**
 * `uiRuntime` and compiled worklets hold this very object, so it is filled in place further down
 * and must not be replaced by a new one.
 */
const uiGlobals: RuntimeGlobals = {};
/**
 * Each runtime has a map of its own, so what is recorded as unpacked for one can't turn up in the
 * other.
 */
const scriptRuntime: ScriptRuntime = { scope: engineGlobals, unpackedValues: new WeakMap() };
const uiRuntime: ScriptRuntime = { scope: uiGlobals, unpackedValues: new WeakMap() };

/**
 * The console is looked up at each call, because `uiGlobals` has none yet when these functions are
 * made. Until something sets it, calls do nothing.
 */
const uiConsole = Object.fromEntries(
  ['log', 'warn', 'error', 'info', 'debug', 'assert'].map((level) => [
    level,
    (...args: unknown[]) => (uiGlobals.console as Record<string, AnyFunction> | undefined)?.[level]?.(...args),
  ]),
);
/**
 * Evaluates the code as an expression in a new function whose parameters shadow the script's
 * globals. The code can't see this module's variables. The line break before the closing
 * parenthesis keeps a line comment at the end of the code from swallowing it.
 */
const compileWorklet = (code: string): unknown => {
  // The order must match the arguments passed to `make` below: `self`, `window` and `require`
  // become undefined, `_WORKLET` true and `__DEV__` false.
  const names = ['globalThis', 'global', 'self', 'window', 'require', 'performance', 'console', '_WORKLET', '__DEV__'];
  // These wrappers look up the function only when called, so a worklet can be compiled before
  // `uiGlobals` has a timer function, and later replacements take effect too.
  const own = uiFunctionNames.map(
    (name) =>
      (...args: unknown[]) =>
        (uiGlobals[name] as AnyFunction)(...args),
  );
  // oxlint-disable-next-line typescript/no-implied-eval -- Worklets are passed between runtimes as source code.
  const make = new Function(...names, ...uiFunctionNames, `return (${code}\n)`) as AnyFunction;
  return make(
    uiGlobals,
    uiGlobals,
    undefined,
    undefined,
    undefined,
    uiGlobals.performance,
    uiConsole,
    true,
    false,
    ...own,
  );
};

/**
 * Turns an exception into a report and the result undefined, so that one failing worklet stops
 * neither the loop nor the task that runs it.
 */
function runAndReportErrors(run: () => unknown) {
  try {
    return run();
  } catch (error) {
    handleError(error);
    return undefined;
  }
}
/**
 * Calls the worklet without arguments and lets exceptions through; callers that need them reported
 * wrap this in `runAndReportErrors`.
 */
const runWorklet = (worklet: unknown) => (unpackValue(worklet, uiRuntime) as AnyFunction)();
const runUiMicrotasks = () => runAndReportErrors(() => (uiGlobals.__callMicrotasks as AnyFunction | undefined)?.());
/**
 * All worklets of one call share a task and run in order, with the UI microtasks once at the end.
 * If the second of three throws, the third and the microtasks still run.
 */
const scheduleWorklets = (...worklets: unknown[]) =>
  enqueueTask(() => {
    for (const worklet of worklets) runAndReportErrors(() => runWorklet(worklet));
    runUiMicrotasks();
  });

/** The native API that both runtimes access as `__workletsModuleProxy`. */
function createWorkletsProxy(runtime: ScriptRuntime) {
  // Runs on the caller's stack, so exceptions reach the caller. The worklet returns a packed
  // value, which is unpacked for the runtime that owns this proxy; undefined is passed on as it
  // is.
  const runSync = (worklet: unknown) => {
    const result = runWorklet(worklet);
    return result === undefined ? undefined : unpackValue(result, runtime);
  };
  return {
    ...serializableFactories,
    // The list is flat, with three entries for each unpacker, of which only the first, the source
    // code, is used. With six entries, those at 0 and 3 are compiled and called.
    loadUnpackers(...parts: string[]) {
      for (let index = 0; index < parts.length; index += 3) (compileWorklet(parts[index]!) as AnyFunction)();
    },
    // The type's number is its index in the registry, so registering a number again replaces the
    // earlier entry. All three functions are unpacked for the UI runtime.
    registerCustomSerializable(determine: unknown, pack: unknown, unpackIt: unknown, typeId: number) {
      const known = (uiGlobals.__customSerializationRegistry ??= []) as unknown[];
      known[typeId] = {
        determine: unpackValue(determine, uiRuntime),
        pack: unpackValue(pack, uiRuntime),
        unpack: unpackValue(unpackIt, uiRuntime),
      };
    },
    // With `isSync`, the value is unpacked in the UI runtime before this returns, and the result
    // is dropped; the caller gets the packed value either way.
    createShareable(hostId: number, initial: unknown, isSync: boolean, decorateHost: unknown, decorateGuest: unknown) {
      const made = packValue('shareable', initial, { hostId, decorateHost, decorateGuest });
      if (isSync) unpackValue(made, uiRuntime);
      return made;
    },
    // The function is called as it was packed, without being unpacked, since it belongs to the
    // script. Its arguments are unpacked only when the task runs.
    scheduleOnRN: (run: unknown, args?: unknown) =>
      void enqueueTask(() =>
        (getPackedValue(run).value as AnyFunction)(...(args ? (unpackValue(args, scriptRuntime) as unknown[]) : [])),
      ),
    scheduleOnUI: (list: unknown) => void scheduleWorklets(...(getPackedValue(list).value as unknown[])),
    scheduleOnRuntimeWithId: (_id: number, worklet: unknown) => void scheduleWorklets(worklet),
    // There is a single worklet runtime here, so the runtime argument is ignored and the work goes
    // to the UI runtime.
    scheduleOnRuntime: (_runtime: unknown, worklet: unknown) => void scheduleWorklets(worklet),
    runOnUISync: runSync,
    runOnRuntimeSyncWithId: (_id: number, worklet: unknown) => runSync(worklet),
    runOnRuntimeSync: (_runtime: unknown, worklet: unknown) => runSync(worklet),
    createWorkletRuntime: () => ({}),
    handlePromise: (settle: unknown, value: unknown) =>
      void enqueueTask(() => (getPackedValue(settle).value as AnyFunction)(unpackValue(value, scriptRuntime))),
    // The held value stays packed in `details`, so either runtime can unpack it for itself.
    // Setting it swaps the packed value. Locks can be no-ops because both runtimes share one
    // thread.
    createSynchronizable: (held: unknown) => packValue('synchronizable', undefined, { held }),
    synchronizableGetDirty: (item: unknown) => unpackValue(getPackedValue(item).details.held, runtime),
    synchronizableGetBlocking: (item: unknown) => unpackValue(getPackedValue(item).details.held, runtime),
    synchronizableSetBlocking: (item: unknown, value: unknown) => void (getPackedValue(item).details.held = value),
    synchronizableLock: noop,
    synchronizableUnlock: noop,
    reportFatalErrorOnJS: (message: string, stack: string) => environment.report('error', `${message}\n${stack}`),
    getStaticFeatureFlag: (name: string) => !!packageInfo.staticFlags.worklets?.[name],
    setDynamicFeatureFlag: noop,
    getUIRuntimeHolder: () => ({}),
    getUISchedulerHolder: () => ({}),
  };
}

type PropsUpdate = { shadowNodeWrapper: ShadowNode; updates: Props };

// Later objects win over earlier ones. The language globals are the script's own objects, so an
// array made in one runtime is also an `instanceof Array` in the other.
Object.assign(
  uiGlobals,
  Object.fromEntries(languageGlobalNames.split(' ').map((name) => [name, engineGlobals[name]])),
  // In the UI runtime, the names of the functions that pack values start with an underscore.
  Object.fromEntries(Object.entries(serializableFactories).map(([name, pack]) => [`_${name}`, pack])),
  {
    globalThis: uiGlobals,
    global: uiGlobals,
    _WORKLET: true,
    __DEV__: false,
    __RUNTIME_KIND: 2,
    __RUNTIME_NAME: 'UI',
    _WORKLETS_BUNDLE_MODE_ENABLED: false,
    HermesInternal: engineGlobals.HermesInternal,
    performance: { now },
    _log: noop,
    _toString: String,
    _beginSection: noop,
    _endSection: noop,
    evalWithSourceMap: compileWorklet,
    __workletsModuleProxy: createWorkletsProxy(uiRuntime),
    __nativeRequestAnimationFrame: (callback: (time: number) => void) =>
      void timers.requestAnimationFrame((time) => runAndReportErrors(() => callback(time))),
    _scheduleOnRuntime: (_runtime: unknown, worklet: unknown) => void scheduleWorklets(worklet),
    // See UIRuntimeDecorator.cpp of react-native-reanimated.
    _updateProps(operations: PropsUpdate[]) {
      // Updates override the view's props directly, without a render by the script. Items without
      // a family are skipped.
      for (const { shadowNodeWrapper, updates } of operations) {
        const { family } = shadowNodeWrapper;
        if (!family) continue;
        invalidateLayout(family);
        overrideProps(family, updates);
      }
    },
    _dispatchCommand: (item: ShadowNode | undefined, name: string, args: unknown[]) =>
      item && runViewCommand(item.family, name, args),
    // A view without a box gives an object with only this `x`, not null, so callers must check `x`
    // before using the rest. `x` and `y` come from the view's frame, `pageX` and `pageY` from its
    // place on the screen.
    _measure(item: ShadowNode | undefined) {
      const box = item && getBoxOnScreen(item.family);
      if (!box) return { x: -1234567 };
      const { left, top } = item.family.frame!;
      return { x: left, y: top, width: box.width, height: box.height, pageX: box.x, pageY: box.y };
    },
    _getAnimationTimestamp: now,
    _notifyAboutProgress: noop,
    _notifyAboutEnd: noop,
    _setGestureState: noop,
    _obtainProp: () => '',
    _maybeFlushUIUpdatesQueue: noop,
  },
);

type WorkletEventHandler = { worklet: unknown; event: string; tag: number };

/**
 * The native API that the script accesses as `__reanimatedModuleProxy`. CSS transitions are no-ops, so styles change
 * immediately.
 */
function createReanimatedProxy() {
  const handlers = new Map<number, WorkletEventHandler>();
  // Event handlers and keyboard subscriptions draw from the same counter, so their ids never
  // coincide.
  let next = 1;
  // Handlers are registered under names with "on", so `topScroll` is matched as `onScroll`. The
  // tag -1 matches every view. For a view with tag 7, the worklet receives `7onScroll` as
  // `eventName`.
  addNativeEventListener((family, type, payload) => {
    const name = type.replace(/^top/, 'on');
    for (const { worklet, event, tag } of handlers.values())
      if (event === name && (tag === -1 || tag === family.tag))
        runAndReportErrors(() =>
          (unpackValue(worklet, uiRuntime) as AnyFunction)(now(), { ...payload, eventName: `${family.tag}${name}` }),
        );
  });
  const silent =
    'configureLayoutAnimationBatch setShouldAnimateExitingForTag setDynamicFeatureFlag unsubscribeFromKeyboardEvents ' +
    'unregisterSensor setViewStyle markNodeAsRemovable unmarkNodeAsRemovable registerCSSKeyframes unregisterCSSKeyframes ' +
    'applyCSSAnimations unregisterCSSAnimations runCSSTransition unregisterCSSTransition registerPseudoStyles unregisterPseudoStyles';
  return {
    ...Object.fromEntries(silent.split(' ').map((name) => [name, noop])),
    registerEventHandler(worklet: unknown, event: string, tag: number) {
      handlers.set(next, { worklet, event, tag });
      return next++;
    },
    unregisterEventHandler: (id: number) => void handlers.delete(id),
    getViewProp: (_item: unknown, _name: string, tell?: (value: string) => void) => tell?.(''),
    getStaticFeatureFlag: (name: string) => !!packageInfo.staticFlags.reanimated?.[name],
    subscribeForKeyboardEvents: () => next++,
    registerSensor: () => -1,
    getSettledUpdates: () => [],
  };
}

export const workletModules = {
  WorkletsModule: {
    // The script has no worklets proxy until it calls this. `_WORKLET` is false here and true in
    // `uiGlobals`, which lets shared code tell where it runs.
    installTurboModule() {
      Object.assign(engineGlobals, {
        _WORKLET: false,
        _WORKLETS_BUNDLE_MODE_ENABLED: false,
        _WORKLETS_VERSION_CPP: packageInfo.versions.worklets,
        __workletsModuleProxy: createWorkletsProxy(scriptRuntime),
      });
      return true;
    },
    start: () => true,
  },
  ReanimatedModule: {
    // Each call makes a new proxy with its own handlers and adds another event listener.
    installTurboModule() {
      Object.assign(engineGlobals, {
        _REANIMATED_VERSION_CPP: packageInfo.versions.reanimated,
        _REANIMATED_IS_REDUCED_MOTION: false,
        __reanimatedModuleProxy: createReanimatedProxy(),
      });
      return true;
    },
  },
};
