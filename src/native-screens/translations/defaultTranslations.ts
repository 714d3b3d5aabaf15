import en from './en.json';

/** English messages. Their IDs are the codes and labels that have a text. */
export const defaultTranslations = en;

export const isLokaliseKey = (key: string) => Object.hasOwn(defaultTranslations, key);
