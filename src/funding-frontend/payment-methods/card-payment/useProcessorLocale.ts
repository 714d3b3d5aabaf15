import { useLocale } from '~/design-system';
import { keyOfLocale, languages } from '~/page-kit';

/** The user's language as the card processors call it. */
export const useProcessorLocale = () => languages[keyOfLocale(useLocale().locale)].braintreeLocale;
