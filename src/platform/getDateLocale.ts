/**
 * Returns the locale for formatting dates with `Intl`. Our Portuguese translations are European, but "pt" results in
 * Brazilian dates. Don't use this locale for numbers. In "pt-PT", thousands are separated by spaces, so "1.500" in
 * an input field could be read as 1.5.
 */
export const getDateLocale = (locale?: string) => (locale === 'pt' ? 'pt-PT' : locale);
