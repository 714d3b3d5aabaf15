/*
 * Implements the native modules common to Android and iOS as objects whose methods React Native
 * calls. Constants and promises are returned directly, and callback results are queued with
 * `enqueueCallback`. Three maps keep state between calls: stored values, open sockets by id, and
 * the callbacks of running animations. Errors and system events are passed to
 * `environment.report`; sockets and host methods are reached through `environment` too, with their
 * data going through `copyIntoEngine` on the way in.
 */
import { emitDeviceEvent } from '../reactNativeGlobals';
import { enqueueTask } from '../eventLoop';
import { copyIntoEngine, environment, isAndroid, noop, type Socket } from '../engineEnvironment';
import { safeAreaInsets, screen } from '../screen';

export const createConstantsModule = (value: unknown) => ({ getConstants: () => value });

/**
 * Queues the callback as a task instead of calling it directly, so code after the native call runs
 * before its callback does. The return value is discarded, which leaves callers no handle to
 * cancel with.
 */
export const enqueueCallback = (callback: (...args: never[]) => void, ...args: unknown[]) =>
  void enqueueTask(() => callback(...(args as never[])));

/** Native driver of React Native's `Animated` API. All animations except endless ones finish immediately. */
const createAnimatedModule = () => {
  type End = (result: { finished: boolean; value?: unknown }) => void;
  // Callbacks of animations that have started and not yet ended, by animation id.
  const running = new Map<number, End>();
  // Removing the entry first guarantees that a start is answered at most once, whether the queued
  // finish or `stopAnimation` gets here first. An unknown id does nothing.
  const end = (id: number, finished: boolean, value?: unknown) => {
    const callback = running.get(id);
    running.delete(id);
    if (callback) enqueueCallback(callback, { finished, value });
  };
  return {
    getValue: (_tag: number, callback: (value: number) => void) => enqueueCallback(callback, 0),
    startAnimatingNode(id: number, _tag: number, config: { iterations?: number; toValue?: unknown }, callback: End) {
      running.set(id, callback);
      // The finish reports `toValue` as the final value, with no steps in between. With
      // `iterations: -1` no finish is queued, so only `stopAnimation` ends it, with `finished:
      // false`.
      if (config.iterations !== -1) enqueueTask(() => end(id, true, config.toValue));
    },
    stopAnimation: (id: number) => end(id, false),
  };
};

type StackFrames = { methodName: string; lineNumber: number; column: number }[];

type StoredEntries = [key: string, value: string][];
/**
 * Shared by all the storage methods below and held in memory alone, so its contents last no longer
 * than this module.
 */
const storedValues = new Map<string, string>();

const openSockets = new Map<number, Socket>();

type ScriptException = { message: string; componentStack?: string; stack?: StackFrames };

/**
 * Produces one block of text: the message, at most eight stack frames such as "  at render:12",
 * then the component stack. Missing parts default to empty, and trimming removes the blank line
 * they leave.
 */
const formatException = ({ message, componentStack = '', stack = [] }: ScriptException) =>
  [
    message,
    ...stack.slice(0, 8).map(({ methodName, lineNumber }) => `  at ${methodName}:${lineNumber}`),
    componentStack,
  ]
    .join('\n')
    .trim();

/** Native modules that exist on both platforms. */
export const commonModules = {
  DeviceInfo: createConstantsModule({
    Dimensions: isAndroid
      ? { windowPhysicalPixels: getPhysicalPixels(), screenPhysicalPixels: getPhysicalPixels() }
      : { window: screen, screen },
    isEdgeToEdge: true,
  }),
  Appearance: { getColorScheme: () => 'light' },
  AppState: {
    ...createConstantsModule({ initialAppState: 'active' }),
    getCurrentAppState: (callback: (state: unknown) => void) => enqueueCallback(callback, { app_state: 'active' }),
  },
  I18nManager: createConstantsModule({ isRTL: false, doLeftAndRightSwapInRTL: true }),
  SourceCode: createConstantsModule({
    scriptURL: isAndroid ? 'assets://index.android.bundle' : 'file:///app/main.jsbundle',
  }),
  ExceptionsManager: {
    reportException: (failure: ScriptException) => environment.report('error', formatException(failure)),
    reportFatalException: (message: string) => environment.report('error', message),
    reportSoftException: (message: string) => environment.report('error', message),
  },
  DeviceEventManager: { invokeDefaultBackPressHandler: () => environment.report('system', 'back') },
  Vibration: createConstantsModule({}),
  ImageLoader: {
    // Every image is 10 by 10. Android expects an object with named sides, iOS an array of width
    // and height.
    getSize: () => Promise.resolve(isAndroid ? { width: 10, height: 10 } : [10, 10]),
    prefetchImage: () => Promise.resolve(true),
  },
  BlobModule: createConstantsModule({ BLOB_URI_SCHEME: 'content', BLOB_URI_HOST: 'blobs' }),
  FileReaderModule: {},
  KeyboardObserver: {},
  Networking: {},
  NativeAnimatedModule: createAnimatedModule(),
  WebSocketModule: {
    connect(url: string, protocols: string[] | null, options: { headers?: Record<string, string> }, id: number) {
      // Spreading the data before `id` makes the socket's own id win over a field of the same
      // name. JavaScript chose that id in `connect`, and matches events to its WebSocket by it.
      const listener = (kind: string, value?: unknown) =>
        emitDeviceEvent(`websocket${kind}`, { ...copyIntoEngine(value as object), id });
      openSockets.set(id, environment.socket(url, protocols ?? [], options?.headers, listener));
    },
    // Does nothing when no socket was opened under this id.
    send: (text: string, id: number) => openSockets.get(id)?.send(text),
    close: (code: number, reason: string, id: number) => openSockets.get(id)?.close(code, reason),
  },
  RNCAsyncStorage: {
    // Follows the order of error, then result, so null means success. The pairs are built before
    // the callback is queued and show the storage as it was at the time of the call. Absent keys
    // are returned with null instead of being left out.
    multiGet: (keys: string[], callback: () => void) =>
      enqueueCallback(
        callback,
        null,
        keys.map((key) => [key, storedValues.get(key) ?? null]),
      ),
    // The map changes at once and only the confirmation is queued. Reads made before the callback
    // runs already see the new values, and for a repeated key the last pair wins.
    multiSet(pairs: StoredEntries, callback: () => void) {
      for (const [key, value] of pairs) storedValues.set(key, value);
      enqueueCallback(callback, null);
    },
    multiRemove(keys: string[], callback: () => void) {
      for (const key of keys) storedValues.delete(key);
      enqueueCallback(callback, null);
    },
    // Copies the keys into an array, so changes made before the callback runs don't affect the
    // list.
    getAllKeys: (callback: () => void) => enqueueCallback(callback, null, [...storedValues.keys()]),
    clear(callback: () => void) {
      storedValues.clear();
      enqueueCallback(callback, null);
    },
  },
  RNCSafeAreaContext: createConstantsModule({
    initialWindowMetrics: { insets: safeAreaInsets, frame: { x: 0, y: 0, width: screen.width, height: screen.height } },
  }),
  RNGestureHandlerModule: { install: () => true },
  RNSModule: {},
  RNCWebViewModule: { isFileUploadSupported: () => Promise.resolve(true) },
  RNSVGRenderableModule: {},
  RNSVGSvgViewModule: {},
  TorvekHostBridge: {
    addListener: noop,
    removeListeners: noop,
    ready() {},
    dispatch: (message: unknown) => environment.host.dispatch(message),
    ...Object.fromEntries(
      ['syncStorage', 'getRegistrationAnalyticsData', 'getWebServerAddress'].map((name) => [
        name,
        () => callHostMethod(name),
      ]),
    ),
  },
};

/**
 * Hoisting matters here, because `DeviceInfo` calls this while `commonModules` is still being
 * built. Sizes are multiplied by the scale, and 160 dpi is Android's density at scale 1, so a
 * scale of 3 gives 480.
 */
function getPhysicalPixels() {
  const { width, height, scale, fontScale } = screen;
  return { width: width * scale, height: height * scale, scale, fontScale, densityDpi: 160 * scale };
}

/**
 * Wraps a host method, called by name without arguments, in a promise. Success and failure are
 * both queued, and the failure text is wrapped in an Error so that callers can catch it as usual.
 */
const callHostMethod = (name: string) =>
  new Promise((resolve, reject) => {
    environment.host.callMethod(
      name,
      (value) => enqueueCallback(resolve, copyIntoEngine(value)),
      (message) => enqueueCallback(reject, new Error(message)),
    );
  });
