import { runInThisContext } from 'node:vm';

/** Takes the device to another time zone. That is one of the machine's own process, not of the test's copy of it. */
export const setDeviceTimeZone = (zone: string) => void runInThisContext(`process.env.TZ = '${zone}'`);
