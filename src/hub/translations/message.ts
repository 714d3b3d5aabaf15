import en from './en.json';

export type HubText = keyof typeof en;
export type HubMessage = { id: string; defaultMessage: string };

declare global {
  interface TextIds {
    hub: HubText;
  }
}

const english: Readonly<Record<string, string>> = en;

/** A text with its English beside it: that of the table, unless the caller brings its own. */
export function message(id: HubText): HubMessage;
export function message(id: string, defaultMessage: string): HubMessage;
export function message(id: string, defaultMessage = english[id] ?? id): HubMessage {
  return { id, defaultMessage };
}
