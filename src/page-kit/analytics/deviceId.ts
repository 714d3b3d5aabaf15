import { uuid } from '~/platform/random';
import { storage } from '~/platform/storage';

/** The key in the device's storage. The name is as old as the app. */
const LEGACY_COOKIE_FUNDING_DEVICE_ID = 'funding@devide_id';

async function getOrCreateDeviceId() {
  const savedId = await storage.get(LEGACY_COOKIE_FUNDING_DEVICE_ID);
  if (savedId) return savedId;
  const newId = uuid();
  await storage.set(LEGACY_COOKIE_FUNDING_DEVICE_ID, newId);
  return newId;
}

let pendingDeviceId: Promise<string> | undefined;

/** The id under which funding and hub report this device. Events that go out together make one. */
export function getDeviceId(): Promise<string> {
  pendingDeviceId ??= getOrCreateDeviceId().finally(() => {
    pendingDeviceId = undefined;
  });
  return pendingDeviceId;
}

export const useDeviceId = () => ({ getDeviceId });
