/**
 * Message between the host and a screen. The type determines the other fields, which are at the top level or in
 * `payload`.
 */
export type HostMessage = { type: string; payload?: unknown; [field: string]: unknown };

/** Interface that the native host provides to every root screen. The simulated host implements it, too. */
export interface HostBridge {
  ready(): void;
  dispatch(message: HostMessage): void;
  /** Returns the state that the host stores for the app. Callers have to validate it. */
  syncStorage(): Promise<unknown>;
  getRegistrationAnalyticsData(): Promise<Record<string, string> | undefined>;
  getWebServerAddress?(): Promise<string | undefined>;
  /** Calls the handler for every event from the host. Returns a function that removes the handler. */
  listen(handler: (event: HostMessage) => void): () => void;
}

let installedBridge: HostBridge | undefined;

/** Call once before a root screen mounts. Used by the native entry point, the simulated host and tests. */
export function installHostBridge(bridge: HostBridge) {
  installedBridge = bridge;
}

export function getHostBridge(): HostBridge {
  if (!installedBridge) throw new Error('No host bridge: call installHostBridge() before a root screen mounts');
  return installedBridge;
}
