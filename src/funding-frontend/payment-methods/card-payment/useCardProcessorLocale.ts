import { useLocale } from '~/design-system';
import { getLanguageKey, languages } from '~/page-kit';

/** Returns the language code for the card processors. */
export const useCardProcessorLocale = () => languages[getLanguageKey(useLocale().locale)].braintreeLocale;
