import { type Catalogue, language, Locale } from '~/design-system';
import en from './en.json';

declare global {
  interface TextIds {
    funding: keyof typeof en;
  }
}

const english = language(en);

/** The texts of the funding screens. */
export const translations = { [Locale.en]: english } satisfies Catalogue;

export type FundingText = keyof typeof en;
export type FundingMessage = { id: string; defaultMessage: string };

/** A text with its English beside it: that of the table, unless the caller brings its own. */
export function message(id: FundingText): FundingMessage;
export function message(id: string, defaultMessage: string): FundingMessage;
export function message(id: string, defaultMessage = english.translation[id] ?? id): FundingMessage {
  return { id, defaultMessage };
}
