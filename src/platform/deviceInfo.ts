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
  /** Names the app to the stores and to other apps. */
  bundleIdentifier: appPackageName,
  /** Of these scripts; the host has a version of its own. */
  appVersion: expo.version,
  /** Names this installation, not its owner. Rejects when it can't be read; the next call tries again. */
  deviceId(): Promise<string> {
    deviceId ??= readDeviceId().catch((error: unknown) => {
      deviceId = undefined;
      throw error;
    });
    return deviceId;
  },
};
