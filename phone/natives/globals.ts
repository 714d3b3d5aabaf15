import { enqueue, now, scheduler, timers } from './loop';
import { machine, nothing } from './machine';

// What React Native finds in the script engine before its own code runs (ReactInstance.cpp).

export const engine = globalThis as unknown as Record<string, unknown>;

export const readOnly = (name: string, value: unknown) => Object.defineProperty(engine, name, { value });

const textOf = (error: unknown) => (error instanceof Error ? (error.stack ?? error.message) : String(error));

let isReady = false;
/** The script has run to its end: from now on it handles its own errors. */
export const becomeReady = () => void (isReady = true);

/** An error that nothing in the script has caught (JsErrorHandler.cpp). */
export function handleError(error: unknown) {
  const utils = engine.ErrorUtils as { reportFatalError(error: unknown): void } | undefined;
  if (!isReady || !utils) return machine.report('error', textOf(error));
  try {
    utils.reportFatalError(error);
  } catch (second) {
    machine.report('error', textOf(second));
  }
}

type Callable = Record<string, (...args: unknown[]) => void>;
const callable = new Map<string, () => Callable>();
const made = new Map<string, Callable>();

export function callModule(name: string, method: string, ...args: unknown[]) {
  if (!made.has(name)) made.set(name, callable.get(name)!());
  made.get(name)![method]!(...args);
}

/** An event of a native module: always a turn of its own. */
export const emit = (type: string, payload?: unknown) =>
  void enqueue(() => callModule('RCTDeviceEventEmitter', 'emit', type, payload));

const levels = ['debug', 'info', 'warning', 'error'] as const;

export function installGlobals() {
  Object.assign(engine, timers, {
    nativePerformanceNow: now,
    nativeRuntimeScheduler: scheduler,
    nativeLoggingHook(text: string, level: number) {
      const kind = levels[level];
      if (kind === 'warning' || kind === 'error') machine.report(kind, text);
    },
  });
  readOnly('RN$Bridgeless', true);
  readOnly('RN$useAlwaysAvailableJSErrorHandling', false);
  readOnly('RN$isRuntimeReady', () => isReady);
  let isFatal = false;
  readOnly('RN$hasHandledFatalException', () => isFatal);
  readOnly('RN$notifyOfFatalException', () => void (isFatal = true));
  readOnly('RN$inExceptionHandler', () => false);
  readOnly('RN$handleException', (error: unknown) => {
    if (isReady) return false;
    machine.report('error', textOf(error));
    return true;
  });
  readOnly('RN$registerExceptionListener', nothing);
  readOnly('RN$registerCallableModule', (name: string, make: () => Callable) => void callable.set(name, make));
  readOnly('RN$LegacyInterop_UIManager_getConstants', () => ({}));
  // Each view brings its own configuration.
  readOnly('RN$LegacyInterop_UIManager_getConstantsForViewManager', () => null);
  readOnly('RN$LegacyInterop_UIManager_getDefaultEventTypes', () => ({
    bubblingEventTypes: {},
    directEventTypes: {},
  }));
  readOnly('__nativeComponentRegistry__hasComponent', () => true);
}
