/**
 * Called for each event of a request or socket. `value` comes from outside the script engine, so listeners must copy
 * it.
 */
export type NetworkEventListener = (kind: string, value?: unknown) => void;

export type Socket = { send(text: string): void; close(code?: number, reason?: string): void };

export type PhoneSystem = 'android' | 'ios';

/** An error or warning from the script or its native side, or a system action such as opening a URL or copying text. */
export type Report = { kind: 'error' | 'warning' | 'system'; text: string };

/** Screen size in points, and the user's font scale. */
export type PhoneScreen = { width: number; height: number; fontScale: number };

/** Data and functions that the script engine receives from outside, such as clocks, network access and the host app. */
export interface EngineEnvironment {
  system: PhoneSystem;
  screen: PhoneScreen;
  /** The result of `readNativePackageInfo` as JSON. */
  packageInfo: string;
  /** Monotonic time in milliseconds, for timers and animations. */
  now(): number;
  /** The sandbox's time, in milliseconds since the epoch. */
  time(): number;
  fetch(
    url: string,
    init: { method?: string; headers?: [string, string][] },
    body: Uint8Array | null,
    listener: NetworkEventListener,
  ): () => void;
  socket(
    url: string,
    protocols: string[],
    headers: Record<string, string> | undefined,
    listener: NetworkEventListener,
  ): Socket;
  digest(algorithm: string, data: Uint8Array | string): Uint8Array;
  host: {
    dispatch(message: unknown): void;
    callMethod(name: string, resolve: (value: unknown) => void, reject: (message: string) => void): void;
  };
  report(kind: Report['kind'], text: string): void;
}

export type NativePackageInfo = {
  version: { major: number; minor: number; patch: number; prerelease: null };
  flags: Record<string, boolean | number>;
  versions: Record<string, string>;
  staticFlags: Record<string, Record<string, boolean>>;
  /** Whether each method of a native module returns a promise, by module and method name. */
  modules: Record<string, Record<string, boolean>>;
};

export const { machine: environment } = globalThis as unknown as { machine: EngineEnvironment };
delete (globalThis as { machine?: EngineEnvironment }).machine;

export const packageInfo = JSON.parse(environment.packageInfo) as NativePackageInfo;
export const isAndroid = environment.system === 'android';

/**
 * Copies a value from outside into the script engine. Without the copy, `instanceof` checks in the engine would fail.
 */
export const copyIntoEngine = <Value>(value: Value): Value =>
  value === undefined ? value : (JSON.parse(JSON.stringify(value)) as Value);

export const noop = () => undefined;
