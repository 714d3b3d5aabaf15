import { NativeEventEmitter, type NativeModule, NativeModules } from 'react-native';
import { type HostBridge, type HostMessage } from './hostBridge';

type HostModule = NativeModule & Omit<HostBridge, 'listen'>;

/** Looked up on first use, so that a build without the host's module can still start and report what is missing. */
function getHostModule() {
  const module = NativeModules.TorvekHostBridge as HostModule | undefined;
  if (!module) throw new Error('The native host has no module "TorvekHostBridge"');
  return module;
}

/**
 * Bridge to the native host. Its module implements the functions of the bridge and emits a single event, "dispatch".
 */
export const nativeHostBridge: HostBridge = {
  ready: () => getHostModule().ready(),
  dispatch: (message) => getHostModule().dispatch(message),
  syncStorage: () => getHostModule().syncStorage(),
  getRegistrationAnalyticsData: () => getHostModule().getRegistrationAnalyticsData(),
  getWebServerAddress: async () => getHostModule().getWebServerAddress?.(),
  listen(handler) {
    const subscription = new NativeEventEmitter(getHostModule()).addListener('dispatch', (event) =>
      handler(event as HostMessage),
    );
    return () => subscription.remove();
  },
};
