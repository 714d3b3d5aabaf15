/*
 * Puts the globals that React Native looks up on `globalThis`, and carries errors and events
 * between native code and the script. `isAppScriptLoaded` decides who deals with an error: the
 * environment before loading, the script's own handler afterwards. The script registers factories
 * for its callable modules, and `callScriptModule` creates a module when it is first called.
 */
import { enqueueTask, now, runtimeScheduler, timers } from './eventLoop';
import { environment, noop } from './engineEnvironment';

// Globals that React Native expects before its own code runs (ReactInstance.cpp).

export const engineGlobals = globalThis as unknown as Record<string, unknown>;

/**
 * Without further flags, a new property can't be written, listed or redefined. Defining a name
 * again with a different value throws.
 */
export const defineReadOnlyGlobal = (name: string, value: unknown) =>
  Object.defineProperty(engineGlobals, name, { value });

const formatError = (error: unknown) => (error instanceof Error ? (error.stack ?? error.message) : String(error));

let isAppScriptLoaded = false;
/** Called when the app's script has loaded. From then on, the script handles its own errors. */
export const markAppScriptLoaded = () => void (isAppScriptLoaded = true);

/** Handles an uncaught error (JsErrorHandler.cpp). */
export function handleError(error: unknown) {
  const utils = engineGlobals.ErrorUtils as { reportFatalError(error: unknown): void } | undefined;
  // Needs both conditions, because the script's handler can be absent even after loading.
  if (!isAppScriptLoaded || !utils) return environment.report('error', formatError(error));
  try {
    utils.reportFatalError(error);
  } catch (secondError) {
    // The handler may itself throw. Its error is reported here, so that it doesn't escape to
    // whoever called `handleError`.
    environment.report('error', formatError(secondError));
  }
}

type CallableModule = Record<string, (...args: unknown[]) => void>;
const callableModuleFactories = new Map<string, () => CallableModule>();
/**
 * Once a module is in this map, registering another factory under its name has no effect.
 */
const callableModules = new Map<string, CallableModule>();

export function callScriptModule(name: string, method: string, ...args: unknown[]) {
  // The name must have been registered by now, or the call throws.
  if (!callableModules.has(name)) callableModules.set(name, callableModuleFactories.get(name)!());
  callableModules.get(name)![method]!(...args);
}

/** Sends an event from a native module to the script, as a separate task. */
export const emitDeviceEvent = (type: string, payload?: unknown) =>
  void enqueueTask(() => callScriptModule('RCTDeviceEventEmitter', 'emit', type, payload));

const logLevels = ['debug', 'info', 'warning', 'error'] as const;

export function installReactNativeGlobals() {
  Object.assign(engineGlobals, timers, {
    nativePerformanceNow: now,
    nativeRuntimeScheduler: runtimeScheduler,
    nativeLoggingHook(text: string, level: number) {
      // Level 2 is a warning and level 3 an error. Lower levels are dropped, and so is a number
      // outside the list, which gives undefined.
      const kind = logLevels[level];
      if (kind === 'warning' || kind === 'error') environment.report(kind, text);
    },
  });
  defineReadOnlyGlobal('RN$Bridgeless', true);
  defineReadOnlyGlobal('RN$useAlwaysAvailableJSErrorHandling', false);
  defineReadOnlyGlobal('RN$isRuntimeReady', () => isAppScriptLoaded);
  let isFatal = false;
  defineReadOnlyGlobal('RN$hasHandledFatalException', () => isFatal);
  defineReadOnlyGlobal('RN$notifyOfFatalException', () => void (isFatal = true));
  defineReadOnlyGlobal('RN$inExceptionHandler', () => false);
  // The result tells the caller whether the error has been dealt with. False after loading leaves
  // it to the script.
  defineReadOnlyGlobal('RN$handleException', (error: unknown) => {
    if (isAppScriptLoaded) return false;
    environment.report('error', formatError(error));
    return true;
  });
  defineReadOnlyGlobal('RN$registerExceptionListener', noop);
  defineReadOnlyGlobal(
    'RN$registerCallableModule',
    (name: string, createModule: () => CallableModule) => void callableModuleFactories.set(name, createModule),
  );
  defineReadOnlyGlobal('RN$LegacyInterop_UIManager_getConstants', () => ({}));
  // React Native doesn't need these constants, because each view component has its own configuration.
  defineReadOnlyGlobal('RN$LegacyInterop_UIManager_getConstantsForViewManager', () => null);
  defineReadOnlyGlobal('RN$LegacyInterop_UIManager_getDefaultEventTypes', () => ({
    bubblingEventTypes: {},
    directEventTypes: {},
  }));
  defineReadOnlyGlobal('__nativeComponentRegistry__hasComponent', () => true);
}
