import { expo } from '../../../../app.json';

export const getAppVersion = (): string => expo.version;

/** Names this client to the back ends. */
export const TORVEK_AGENT = `quenro-app/${getAppVersion()}`;
