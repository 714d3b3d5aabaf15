import { engine } from './globals';
import { machine, nothing } from './machine';
import { expoFetch } from './expoFetch';

type Listener = (...args: unknown[]) => void;

/** Expo's own base classes (expo-modules-core/common/cxx). */
export class EventEmitter {
  readonly #listeners = new Map<string, Set<Listener>>();

  addListener(name: string, listener: Listener) {
    const known = this.#listeners.get(name) ?? new Set();
    this.#listeners.set(name, known.add(listener));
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

const bytesOf = (data: ArrayBuffer | ArrayBufferView) =>
  ArrayBuffer.isView(data) ? new Uint8Array(data.buffer, data.byteOffset, data.byteLength) : new Uint8Array(data);

const digestOf = (algorithm: string, data: Uint8Array | string) => new Uint8Array(machine.digest(algorithm, data));

const hex = (bytes: ArrayLike<number>) => Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');

const randomBytes = (length: number) => Uint8Array.from({ length }, () => Math.floor(Math.random() * 256));

function randomUUID() {
  const text = hex(randomBytes(16));
  return `${text.slice(0, 8)}-${text.slice(8, 12)}-4${text.slice(13, 16)}-a${text.slice(17, 20)}-${text.slice(20)}`;
}

const secrets = new Map<string, string>();
const tell = (text: string, answer: unknown) => {
  machine.report('system', text);
  return Promise.resolve(answer);
};

/** The file that the next picker hands over; without one the customer turns it down. */
export const files: { picked?: { name: string; mimeType: string; size: number } } = {};

const modules: Record<string, object> = {
  ExpoFetchModule: expoFetch(SharedObject),
  ExpoAsset: { downloadAsync: (address: string) => Promise.resolve(address) },
  ExpoFontLoader: { getLoadedFonts: () => [], loadAsync: () => Promise.resolve() },
  ExpoFontUtils: {},
  ExponentConstants: { manifest: null, executionEnvironment: 'bare', appOwnership: null, debugMode: false },
  ExpoSecureStore: {
    getValueWithKeyAsync: (name: string) => Promise.resolve(secrets.get(name) ?? null),
    setValueWithKeyAsync: (value: string, name: string) => Promise.resolve(void secrets.set(name, value)),
    deleteValueWithKeyAsync: (name: string) => Promise.resolve(void secrets.delete(name)),
  },
  ExpoCrypto: {
    getRandomValues: (into: Uint8Array) => bytesOf(into).set(randomBytes(into.byteLength)),
    randomUUID,
    digest: (algorithm: string, into: Uint8Array, data: ArrayBuffer) =>
      bytesOf(into).set(digestOf(algorithm, bytesOf(data))),
    digestStringAsync: (algorithm: string, text: string) => Promise.resolve(hex(digestOf(algorithm, text))),
  },
  ExpoCryptoAES: { EncryptionKey: SharedObject, SealedData: SharedObject },
  ExpoClipboard: { setStringAsync: (text: string) => tell(`copy ${text}`, true) },
  ExpoDocumentPicker: {
    getDocumentAsync() {
      const { picked } = files;
      const assets = picked && [{ uri: `file:///cache/${picked.name}`, lastModified: machine.time(), ...picked }];
      return Promise.resolve({ canceled: !assets, assets: assets ?? null });
    },
  },
  ExpoSharing: {
    isAvailableAsync: () => Promise.resolve(true),
    shareAsync: (address: string) => tell(`share ${address}`, null),
  },
  ExpoWebBrowser: {
    openBrowserAsync: (address: string) => tell(`open ${address}`, { type: 'opened' }),
    openAuthSessionAsync: () => Promise.resolve({ type: 'cancel' }),
  },
  ExponentFileSystem: {
    documentDirectory: 'file:///documents/',
    cacheDirectory: 'file:///cache/',
    bundleDirectory: 'file:///bundle/',
    writeAsStringAsync: () => Promise.resolve(),
    readAsStringAsync: () => Promise.resolve('YSBmaWxl'),
  },
  // Classes that the package extends when it loads.
  FileSystem: new Proxy({}, { get: () => class {}, ownKeys: () => [] }),
  ExpoLinearGradient: {},
};

export function installExpo() {
  const known = new Map<string, unknown>();
  const find = (name: string) => {
    const own = modules[name];
    return name === 'FileSystem' ? own : own && Object.assign(new NativeModule(), own);
  };
  engine.expo = {
    EventEmitter,
    SharedObject,
    SharedRef,
    NativeModule,
    modules: new Proxy(
      {},
      {
        get(_target, name) {
          if (typeof name !== 'string') return undefined;
          if (!known.has(name)) known.set(name, find(name));
          return known.get(name);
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
    reloadAppAsync: () => tell('reload', undefined),
    cacheDir: 'file:///cache/',
    documentsDir: 'file:///documents/',
    installOnUIRuntime: nothing,
  };
}
