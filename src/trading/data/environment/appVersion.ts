import { deviceFacts } from '~/platform/deviceFacts';

export const getAppVersion = (): string => deviceFacts.appVersion;

/** Names this client to the back ends. */
export const TORVEK_AGENT = `quenro-app/${getAppVersion()}`;
