import { deviceInfo } from '~/platform/deviceInfo';

export const getAppVersion = (): string => deviceInfo.appVersion;

/** Identifies this client to the back ends. */
export const TORVEK_AGENT = `quenro-app/${getAppVersion()}`;
