import { runInThisContext } from 'node:vm';

/**
 * Changes the time zone of the device. This has to be set in the real process, because tests only have a copy of it.
 */
export const setDeviceTimeZone = (zone: string) => void runInThisContext(`process.env.TZ = '${zone}'`);
