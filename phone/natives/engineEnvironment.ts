/** What a call or socket tells as it goes on; `value` belongs to the caller's world and is copied by whoever hears it. */
export type NetworkEventListener = (kind: string, value?: unknown) => void;

export type Socket = { send(text: string): void; close(code?: number, reason?: string): void };

export type PhoneSystem = 'android' | 'ios';

/** What went wrong in the script or its natives, and what it handed to the system: a page to open, a text to copy. */
export type Report = { kind: 'error' | 'warning' | 'system'; text: string };

/** In points; `letters` is how much larger than usual the customer wants them. */
export type PhoneScreen = { width: number; height: number; letters: number };

/** What stands outside the script engine: the machine that runs it, the network, and the app that mounts the screens. */
export interface EngineEnvironment {
  system: PhoneSystem;
  screen: PhoneScreen;
  /** What React Native's own files say, as JSON (`readNativePackageInfo`). */
  packageInfo: string;
  /** Milliseconds since the machine's start, for timers and animations. */
  now(): number;
  /** Milliseconds since the epoch, in the sandbox's time. */
  time(): number;
  fetch(
    url: string,
    init: { method?: string; headers?: [string, string][] },
    body: Uint8Array | null,
    hear: NetworkEventListener,
  ): () => void;
  socket(
    url: string,
    protocols: string[],
    headers: Record<string, string> | undefined,
    hear: NetworkEventListener,
  ): Socket;
  digest(algorithm: string, data: Uint8Array | string): Uint8Array;
  host: {
    dispatch(message: unknown): void;
    ask(name: string, answer: (value: unknown) => void, fail: (message: string) => void): void;
  };
  report(kind: Report['kind'], text: string): void;
}

export type NativePackageInfo = {
  version: { major: number; minor: number; patch: number; prerelease: null };
  flags: Record<string, boolean | number>;
  versions: Record<string, string>;
  staticFlags: Record<string, Record<string, boolean>>;
  /** The methods of each native module, and which of them answer with a promise. */
  modules: Record<string, Record<string, boolean>>;
};

export const { machine: environment } = globalThis as unknown as { machine: EngineEnvironment };
delete (globalThis as { machine?: EngineEnvironment }).machine;

export const packageInfo = JSON.parse(environment.packageInfo) as NativePackageInfo;
export const isAndroid = environment.system === 'android';

/** Objects of the world outside are strange to the script (`instanceof`), so what comes from there is copied. */
export const copyIntoEngine = <Value>(value: Value): Value =>
  value === undefined ? value : (JSON.parse(JSON.stringify(value)) as Value);

export const noop = () => undefined;
