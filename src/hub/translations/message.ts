import en from './en.json';

export type HubMessageKey = keyof typeof en;
export type HubMessage = { id: string; defaultMessage: string };

declare global {
  interface TextIds {
    hub: HubMessageKey;
  }
}

const englishMessages: Readonly<Record<string, string>> = en;

/**
 * Creates a message with an English fallback, which comes from the English translations unless the caller passes one.
 */
export function message(id: HubMessageKey): HubMessage;
export function message(id: string, defaultMessage: string): HubMessage;
export function message(id: string, defaultMessage = englishMessages[id] ?? id): HubMessage {
  return { id, defaultMessage };
}
