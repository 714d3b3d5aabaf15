import en from './en.json';

export type FundingMessageKey = keyof typeof en;
export type FundingMessage = { id: string; defaultMessage: string };

declare global {
  interface TextIds {
    funding: FundingMessageKey;
  }
}

const englishMessages: Readonly<Record<string, string>> = en;

/** A text with its English beside it: that of the table, unless the caller brings its own. */
export function message(id: FundingMessageKey): FundingMessage;
export function message(id: string, defaultMessage: string): FundingMessage;
export function message(id: string, defaultMessage = englishMessages[id] ?? id): FundingMessage {
  return { id, defaultMessage };
}
