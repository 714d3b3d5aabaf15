import { type Locale } from '../../foundations/locale/Locale';
import { formatNumber, getNumberSeparators } from '../../foundations/locale/numbers';

export interface PriceParts {
  base: string;
  /** Two digits, ending at the pip location. */
  pips: string;
  /** Digits after the pips. */
  pipettes: string;
}

/**
 * Cached for one language at a time, because looking up the separators would be the slowest part of frequent price
 * updates.
 */
let localeCache: { locale: Locale; decimal: string; grouped: Map<string, string> } | undefined;
const MAX_CACHED_NUMBERS = 2000;

function getLocaleCache(locale: Locale) {
  if (localeCache?.locale !== locale)
    localeCache = { locale, decimal: getNumberSeparators(locale).decimal, grouped: new Map() };
  return localeCache;
}

/** Cached, because many prices share the same integer part. */
function formatIntegerPart(integerPart: string, locale: Locale) {
  const { grouped } = getLocaleCache(locale);
  let text = grouped.get(integerPart);
  if (text === undefined) {
    if (grouped.size >= MAX_CACHED_NUMBERS) grouped.clear();
    text = formatNumber(integerPart, { locale }) || integerPart;
    grouped.set(integerPart, text);
  }
  return text;
}

/**
 * Splits a price from the back end, such as "1.08345", at its pips and adds the language's separators without changing
 * any digits. A pip is 10 to the power of `pipLocation`. If `pipLocation` is undefined, the whole price is the base.
 */
export function formatPrice(price: string, pipLocation: number | undefined, locale: Locale): PriceParts {
  const [integerPart = '', fraction] = price.split('.');
  // Numbers with up to three digits have no grouping separators.
  const grouped = integerPart.length > 3 ? formatIntegerPart(integerPart, locale) : integerPart;
  const text = fraction === undefined ? grouped : grouped + getLocaleCache(locale).decimal + fraction;

  const pipetteCount = (fraction?.length ?? 0) + (pipLocation ?? -Infinity);
  const pipsStart = findStartOfLastDigits(pipetteCount + 2, text);
  const pipettesStart = findStartOfLastDigits(pipetteCount, text);
  return {
    base: text.slice(0, pipsStart),
    pips: text.slice(pipsStart, pipettesStart),
    pipettes: text.slice(pipettesStart),
  };
}

/** Returns the index at which the last `count` digits start. Ignores separators. */
function findStartOfLastDigits(count: number, text: string) {
  let start = text.length;
  for (let position = start - 1, remaining = count; remaining > 0 && position >= 0; position--) {
    const code = text.charCodeAt(position);
    if (code < 48 || code > 57) continue;
    start = position;
    remaining--;
  }
  return start;
}
