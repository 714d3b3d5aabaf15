import { NativeEventEmitter, type NativeModule, NativeModules } from 'react-native';
import { type HostBridge, type HostRecord } from './hostBridge';

type HostModule = NativeModule & Omit<HostBridge, 'listen'>;

/** Found at the first use, so that a build without the host's module at least starts and names what is missing. */
function hostModule() {
  const module = NativeModules.TorvekHostBridge as HostModule | undefined;
  if (!module) throw new Error('The native host offers no module "TorvekHostBridge"');
  return module;
}

/** The phone's host: a native module with the functions of the bridge and one event, "dispatch". */
export const nativeHostBridge: HostBridge = {
  ready: () => hostModule().ready(),
  dispatch: (message) => hostModule().dispatch(message),
  syncStorage: () => hostModule().syncStorage(),
  getRegistrationAnalyticsData: () => hostModule().getRegistrationAnalyticsData(),
  getWebServerAddress: async () => hostModule().getWebServerAddress?.(),
  listen(handler) {
    const subscription = new NativeEventEmitter(hostModule()).addListener('dispatch', (event) =>
      handler(event as HostRecord),
    );
    return () => subscription.remove();
  },
};
