import { act } from '@testing-library/react-native';
import { type HostBridge, type HostMessage, installHostBridge } from '~/platform/hostBridge';

/**
 * Installs a fake host for tests. It records the messages that it receives, and only sends events when a test calls
 * `send`.
 */
export function installFakeBridge(overrides: Partial<HostBridge> = {}) {
  const sent: HostMessage[] = [];
  const listeners = new Set<(event: HostMessage) => void>();
  installHostBridge({
    ready: () => undefined,
    dispatch: (message) => void sent.push(message),
    syncStorage: () => Promise.resolve(undefined),
    getRegistrationAnalyticsData: () => Promise.resolve({ source: 'test' }),
    listen(handler) {
      listeners.add(handler);
      return () => listeners.delete(handler);
    },
    ...overrides,
  });
  return {
    sent,
    listeners,
    send: (event: HostMessage) => act(() => listeners.forEach((listener) => listener(event))),
  };
}
