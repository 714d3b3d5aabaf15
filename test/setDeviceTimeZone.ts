import { runInThisContext } from 'node:vm';

/** Changes the device's time zone. Tests only have a copy of `process`, so this sets the variable in the real one. */
export const setDeviceTimeZone = (zone: string) => void runInThisContext(`process.env.TZ = '${zone}'`);
