import en from './en.json';

export type HubMessageKey = keyof typeof en;
export type HubMessage = { id: string; defaultMessage: string };

declare global {
  interface TextIds {
    hub: HubMessageKey;
  }
}

const englishMessages: Readonly<Record<string, string>> = en;

/** A text with its English beside it: that of the table, unless the caller brings its own. */
export function message(id: HubMessageKey): HubMessage;
export function message(id: string, defaultMessage: string): HubMessage;
export function message(id: string, defaultMessage = englishMessages[id] ?? id): HubMessage {
  return { id, defaultMessage };
}
