/*
 * Builds message descriptors whose IDs are checked against the English file, unless the caller
 * supplies a default text.
 */
import en from './en.json';

export type FundingMessageKey = keyof typeof en;
export type FundingMessage = { id: string; defaultMessage: string };

declare global {
  interface MessageIds {
    funding: FundingMessageKey;
  }
}

const englishMessages: Readonly<Record<string, string>> = en;

/** Returns a message descriptor. `defaultMessage` defaults to the English translation. */
export function message(id: FundingMessageKey): FundingMessage;
export function message(id: string, defaultMessage: string): FundingMessage;
/**
 * An ID that has neither a default nor an English text shows up as the ID itself.
 */
export function message(id: string, defaultMessage = englishMessages[id] ?? id): FundingMessage {
  return { id, defaultMessage };
}
