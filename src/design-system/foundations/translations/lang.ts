import { cloneElement, isValidElement, type ReactNode } from 'react';
import { Locale } from '../locale/Locale';
import { formatPlainNumber } from '../locale/numbers';

/** Messages in one language, by ID. An empty message hasn't been translated yet. */
export type MessageTable = Readonly<Record<string, string>>;
/** If `load` exists, the messages are loaded on demand, and `translation` is empty until then. */
export type Language = { readonly translation: MessageTable; load?: () => Promise<void> };
export type Catalogue = { readonly [locale in Locale]?: Language };

/** Message with its own English text, for forms and for messages that aren't in the tables. */
export type MessageDescriptor = { id: string; defaultMessage?: string };

export type PlainMessageValues = Readonly<Record<string, string | number | null | undefined>>;
export type MessageValues = Readonly<Record<string, ReactNode>>;

const localesWithoutPlural: ReadonlySet<Locale> = new Set([
  Locale.ja,
  Locale.ko,
  Locale.th,
  Locale.vi,
  Locale.zhCN,
  Locale.zhTW,
]);

function isSingular(locale: Locale, count: number) {
  const number = Math.abs(count);
  if (localesWithoutPlural.has(locale)) return true;
  if (locale === Locale.fr) return number < 2;
  if (locale === Locale.ru) return number % 10 === 1 && number % 100 !== 11;
  return number === 1;
}

/** Returns all messages in a language that match the ID, best match first. */
function findMessages(language: Locale, catalogues: readonly Catalogue[], id: string, count: unknown) {
  const matches: string[] = [];
  const rows = typeof count === 'number' ? [id + (isSingular(language, count) ? '_0' : '_plural'), id] : [id];
  for (const catalogue of catalogues) {
    const messages = catalogue[language]?.translation;
    for (const row of rows) if (messages && Object.hasOwn(messages, row) && messages[row]) matches.push(messages[row]);
  }
  return matches;
}

const isMissingValue = (value: ReactNode) =>
  value == null || typeof value === 'boolean' || (typeof value === 'number' && !Number.isFinite(value));

/** Splits a message at its placeholders, `{{name}}` or `{name}`. The parts with an odd index are the names. */
const splitAtPlaceholders = (text: string) => text.split(/\{\{?(\w+)\}?\}/);

function fillPlaceholders(text: string, locale: Locale, values: MessageValues) {
  const parts = splitAtPlaceholders(text).map((part, index) => {
    if (index % 2 === 0) return part;
    const value = Object.hasOwn(values, part) ? values[part] : undefined;
    if (isMissingValue(value)) return '';
    if (typeof value === 'number') return formatPlainNumber(value, locale);
    return isValidElement(value) ? cloneElement(value, { key: part }) : value;
  });
  return parts.every((part) => typeof part === 'string') ? parts.join('') : parts.filter((part) => part !== '');
}

/**
 * Returns the message in the user's language. Falls back to the default text of a `MessageDescriptor`, then to English,
 * then to the ID itself. The catalogues are in the order of their providers, innermost first. If the values contain
 * elements, the result is a list of parts in the language's word order.
 */
export function lang(
  catalogues: readonly Catalogue[],
  language: Locale,
  key: string | MessageDescriptor,
  values: MessageValues = {},
  /** Locale for number formatting. */
  locale = language,
): string | ReactNode[] {
  const { id, defaultMessage } = typeof key === 'string' ? { id: key } : key;
  const messages = findMessages(language, catalogues, id, values.count);
  if (defaultMessage) messages.push(defaultMessage);
  if (language !== Locale.en) messages.push(...findMessages(Locale.en, catalogues, id, values.count));
  const isComplete = (text: string) =>
    splitAtPlaceholders(text).every((name, index) => index % 2 === 0 || !isMissingValue(values[name]));
  const text = typeof key === 'string' ? messages[0] : (messages.find(isComplete) ?? messages[0]);
  return text === undefined ? id : fillPlaceholders(text, locale, values);
}
