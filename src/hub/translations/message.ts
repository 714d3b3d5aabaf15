/*
 * Builds message objects that pair an ID with a fallback text, and registers the keys of the
 * English file as the global message IDs under `hub`.
 */
import en from './en.json';

export type HubMessageKey = keyof typeof en;
export type HubMessage = { id: string; defaultMessage: string };

declare global {
  interface MessageIds {
    hub: HubMessageKey;
  }
}

const englishMessages: Readonly<Record<string, string>> = en;

/** Creates a message. The fallback text defaults to the English translation. */
export function message(id: HubMessageKey): HubMessage;
export function message(id: string, defaultMessage: string): HubMessage;
/**
 * An ID that the English file lacks becomes its own fallback text.
 */
export function message(id: string, defaultMessage = englishMessages[id] ?? id): HubMessage {
  return { id, defaultMessage };
}
