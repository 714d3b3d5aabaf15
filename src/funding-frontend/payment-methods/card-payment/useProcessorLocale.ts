import { useLocale } from '~/design-system';
import { languageKey, languages } from '../../core/locales/languages';

/** The user's language as the card processors call it. */
export const useProcessorLocale = () => languages[languageKey(useLocale().locale)].braintreeLocale;
