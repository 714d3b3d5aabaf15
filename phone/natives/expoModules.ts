import { engineGlobals } from './reactNativeGlobals';
import { environment, noop } from './engineEnvironment';
import { createExpoFetchModule } from './createExpoFetchModule';

type Listener = (...args: unknown[]) => void;

/** Simulated versions of Expo's native base classes (expo-modules-core/common/cpp). */
export class EventEmitter {
  readonly #listeners = new Map<string, Set<Listener>>();

  addListener(name: string, listener: Listener) {
    const listeners = this.#listeners.get(name) ?? new Set();
    this.#listeners.set(name, listeners.add(listener));
    return { remove: () => this.removeListener(name, listener) };
  }
  removeListener(name: string, listener: Listener) {
    this.#listeners.get(name)?.delete(listener);
  }
  removeAllListeners(name: string) {
    this.#listeners.delete(name);
  }
  listenerCount(name: string) {
    return this.#listeners.get(name)?.size ?? 0;
  }
  emit(name: string, ...args: unknown[]) {
    for (const listener of this.#listeners.get(name) ?? []) listener.apply(this, args);
  }
}
export class SharedObject extends EventEmitter {
  release() {}
}
class SharedRef extends SharedObject {}
class NativeModule extends EventEmitter {}

const toBytes = (data: ArrayBuffer | ArrayBufferView) =>
  ArrayBuffer.isView(data) ? new Uint8Array(data.buffer, data.byteOffset, data.byteLength) : new Uint8Array(data);

const computeDigest = (algorithm: string, data: Uint8Array | string) =>
  new Uint8Array(environment.digest(algorithm, data));

const toHex = (bytes: ArrayLike<number>) => Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');

const randomBytes = (length: number) => Uint8Array.from({ length }, () => Math.floor(Math.random() * 256));

function randomUUID() {
  const text = toHex(randomBytes(16));
  return `${text.slice(0, 8)}-${text.slice(8, 12)}-4${text.slice(13, 16)}-a${text.slice(17, 20)}-${text.slice(20)}`;
}

const secureStoreValues = new Map<string, string>();
const reportSystemAction = (text: string, result: unknown) => {
  environment.report('system', text);
  return Promise.resolve(result);
};

/**
 * `picked` is the file that the document picker returns. If undefined, the picker behaves as if the user had cancelled
 * it.
 */
export const files: { picked?: { name: string; mimeType: string; size: number } } = {};

const expoModules: Record<string, object> = {
  ExpoFetchModule: createExpoFetchModule(SharedObject),
  ExpoAsset: { downloadAsync: (address: string) => Promise.resolve(address) },
  ExpoFontLoader: { getLoadedFonts: () => [], loadAsync: () => Promise.resolve() },
  ExpoFontUtils: {},
  ExponentConstants: { manifest: null, executionEnvironment: 'bare', appOwnership: null, debugMode: false },
  ExpoSecureStore: {
    getValueWithKeyAsync: (name: string) => Promise.resolve(secureStoreValues.get(name) ?? null),
    setValueWithKeyAsync: (value: string, name: string) => Promise.resolve(void secureStoreValues.set(name, value)),
    deleteValueWithKeyAsync: (name: string) => Promise.resolve(void secureStoreValues.delete(name)),
  },
  ExpoCrypto: {
    getRandomValues: (into: Uint8Array) => toBytes(into).set(randomBytes(into.byteLength)),
    randomUUID,
    digest: (algorithm: string, into: Uint8Array, data: ArrayBuffer) =>
      toBytes(into).set(computeDigest(algorithm, toBytes(data))),
    digestStringAsync: (algorithm: string, text: string) => Promise.resolve(toHex(computeDigest(algorithm, text))),
  },
  ExpoCryptoAES: { EncryptionKey: SharedObject, SealedData: SharedObject },
  ExpoClipboard: { setStringAsync: (text: string) => reportSystemAction(`copy ${text}`, true) },
  ExpoDocumentPicker: {
    getDocumentAsync() {
      const { picked } = files;
      const assets = picked && [{ uri: `file:///cache/${picked.name}`, lastModified: environment.time(), ...picked }];
      return Promise.resolve({ canceled: !assets, assets: assets ?? null });
    },
  },
  ExpoSharing: {
    isAvailableAsync: () => Promise.resolve(true),
    shareAsync: (address: string) => reportSystemAction(`share ${address}`, null),
  },
  ExpoWebBrowser: {
    openBrowserAsync: (address: string) => reportSystemAction(`open ${address}`, { type: 'opened' }),
    openAuthSessionAsync: () => Promise.resolve({ type: 'cancel' }),
  },
  ExponentFileSystem: {
    documentDirectory: 'file:///documents/',
    cacheDirectory: 'file:///cache/',
    bundleDirectory: 'file:///bundle/',
    writeAsStringAsync: () => Promise.resolve(),
    readAsStringAsync: () => Promise.resolve('YSBmaWxl'),
  },
  // When expo-file-system loads, it extends classes of this module, so every property returns an empty class.
  FileSystem: new Proxy({}, { get: () => class {}, ownKeys: () => [] }),
  ExpoLinearGradient: {},
};

export function installExpoModules() {
  const loadedModules = new Map<string, unknown>();
  const createModule = (name: string) => {
    const module = expoModules[name];
    return name === 'FileSystem' ? module : module && Object.assign(new NativeModule(), module);
  };
  engineGlobals.expo = {
    EventEmitter,
    SharedObject,
    SharedRef,
    NativeModule,
    modules: new Proxy(
      {},
      {
        get(_target, name) {
          if (typeof name !== 'string') return undefined;
          if (!loadedModules.has(name)) loadedModules.set(name, createModule(name));
          return loadedModules.get(name);
        },
      },
    ),
    uuidv4: randomUUID,
    getViewConfig: () => ({
      validAttributes: {
        colors: true,
        locations: true,
        startPoint: true,
        endPoint: true,
        borderRadii: true,
        dither: true,
      },
      directEventTypes: {},
    }),
    reloadAppAsync: () => reportSystemAction('reload', undefined),
    cacheDir: 'file:///cache/',
    documentsDir: 'file:///documents/',
    installOnUIRuntime: noop,
  };
}
