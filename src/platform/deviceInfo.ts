import { Platform } from 'react-native';
import { expo } from '../../app.json';
import { appPackageName } from './url';
import { uuid } from './random';
import { storage } from './storage';

const deviceIdKey = 'device-id';
let deviceId: Promise<string> | undefined;

async function readDeviceId() {
  const savedId = await storage.get(deviceIdKey);
  if (savedId) return savedId;
  const newId = uuid();
  await storage.set(deviceIdKey, newId);
  return newId;
}

export const deviceInfo = {
  platform: Platform.OS as 'ios' | 'android' | 'web',
  systemVersion: String(Platform.Version ?? ''),
  /** Identifies the app to app stores and other apps. */
  bundleIdentifier: appPackageName,
  /** Version of the JavaScript code. The host app has its own version. */
  appVersion: expo.version,
  /**
   * Returns the ID of this installation, not of its user. Rejects if the ID can't be read or stored. The next call
   * tries again.
   */
  deviceId(): Promise<string> {
    deviceId ??= readDeviceId().catch((error: unknown) => {
      deviceId = undefined;
      throw error;
    });
    return deviceId;
  },
};
