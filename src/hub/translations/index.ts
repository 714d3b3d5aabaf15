import { type Catalogue, language, Locale } from '~/design-system';
import en from './en.json';

export type HubText = keyof typeof en;

declare global {
  interface TextIds {
    hub: HubText;
  }
}

const english = language(en);

/** The texts of the hub. */
export const translations = { [Locale.en]: english } satisfies Catalogue;

export type HubMessage = { id: string; defaultMessage: string };

/** A text with its English beside it. */
export const message = (id: HubText): HubMessage => ({ id, defaultMessage: english.translation[id] ?? id });
