import { useLocale } from '~/design-system';
import { getLanguageKey, languages } from '~/page-kit';

/** The user's language as the card processors call it. */
export const useCardProcessorLocale = () => languages[getLanguageKey(useLocale().locale)].braintreeLocale;
