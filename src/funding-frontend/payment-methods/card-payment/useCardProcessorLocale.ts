/*
 * Looks up the `braintreeLocale` of the language for the current locale.
 */
import { useLocale } from '~/design-system';
import { getLanguageKey, languages } from '~/page-kit';

export const useCardProcessorLocale = () => languages[getLanguageKey(useLocale().locale)].braintreeLocale;
