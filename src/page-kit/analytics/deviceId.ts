import { uuid } from '~/platform/random';
import { storage } from '~/platform/storage';

/** The key in the device's storage. The name is as old as the app. */
const LEGACY_COOKIE_FUNDING_DEVICE_ID = 'funding@devide_id';

async function readOrMake() {
  const known = await storage.get(LEGACY_COOKIE_FUNDING_DEVICE_ID);
  if (known) return known;
  const made = uuid();
  await storage.set(LEGACY_COOKIE_FUNDING_DEVICE_ID, made);
  return made;
}

let reading: Promise<string> | undefined;

/** The id under which funding and hub report this device. Events that go out together make one. */
export function getDeviceId(): Promise<string> {
  reading ??= readOrMake().finally(() => {
    reading = undefined;
  });
  return reading;
}

export const useDeviceId = () => ({ getDeviceId });
