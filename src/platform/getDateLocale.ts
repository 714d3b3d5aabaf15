/**
 * The tag by which `Intl` writes the dates of a language. The Portuguese texts are European, while a plain "pt" gives
 * Brazilian dates. Numbers stay with the plain tag: Portugal parts thousands by blanks, and a typed "1.500" would be 1.5.
 */
export const getDateLocale = (locale?: string) => (locale === 'pt' ? 'pt-PT' : locale);
