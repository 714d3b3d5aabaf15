/** A message between host and screens: flat, keyed by its type. */
export type HostMessage = { type: string; payload?: unknown; [field: string]: unknown };

/** What the native host offers to every root screen. The stand-in host implements the same. */
export interface HostBridge {
  ready(): void;
  dispatch(message: HostMessage): void;
  /** The state the host keeps for the app; it comes from outside and is checked by its reader. */
  syncStorage(): Promise<unknown>;
  getRegistrationAnalyticsData(): Promise<Record<string, string> | undefined>;
  getWebServerAddress?(): Promise<string | undefined>;
  /** Hears every event of the host until the returned function is called. */
  listen(handler: (event: HostMessage) => void): () => void;
}

let installedBridge: HostBridge | undefined;

/** Called once by whoever mounts root screens: the native entry, the stand-in host or a test. */
export function installHostBridge(bridge: HostBridge) {
  installedBridge = bridge;
}

export function getHostBridge(): HostBridge {
  if (!installedBridge) throw new Error('No host bridge: call installHostBridge() before a root screen mounts');
  return installedBridge;
}
