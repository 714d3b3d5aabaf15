import { uuid } from '~/platform/random';
import { storage } from '~/platform/storage';

/** Storage key of the device ID. The typo can't be fixed, because existing installations use this key. */
const LEGACY_COOKIE_FUNDING_DEVICE_ID = 'funding@devide_id';

async function getOrCreateDeviceId() {
  const savedId = await storage.get(LEGACY_COOKIE_FUNDING_DEVICE_ID);
  if (savedId) return savedId;
  const newId = uuid();
  await storage.set(LEGACY_COOKIE_FUNDING_DEVICE_ID, newId);
  return newId;
}

let pendingDeviceId: Promise<string> | undefined;

/** Returns the ID that the funding and hub pages report for this device. Simultaneous calls create only one ID. */
export function getDeviceId(): Promise<string> {
  pendingDeviceId ??= getOrCreateDeviceId().finally(() => {
    pendingDeviceId = undefined;
  });
  return pendingDeviceId;
}

export const useDeviceId = () => ({ getDeviceId });
