import en from './en.json';

/** English messages for the codes and labels that have a translation. */
export const defaultTranslations = en;

export const isLokaliseKey = (key: string) => Object.hasOwn(defaultTranslations, key);
