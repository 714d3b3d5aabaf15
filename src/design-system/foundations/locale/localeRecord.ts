import { type ReactNode } from 'react';
import { getTimeZoneLabel } from '~/platform/getTimeZoneLabel';
import {
  lang,
  type Catalogue,
  type MessageDescriptor,
  type PlainMessageValues,
  type MessageValues,
} from '../translations/lang';
import { formatDate, type DateFormat } from './dates';
import { type Locale } from './Locale';
import { getNumberTranslator } from './numbers';

declare global {
  /** The ids of each family of texts; a family adds its own beside its tables. */
  interface TextIds {}
}

type WithBaseKey<Row> = Row extends `${infer Base}_${'0' | 'plural'}` ? Row | Base : Row;
/** An id that `lang` knows: a row of a table, or what its rows for one and for many have in common. */
export type MessageKey = WithBaseKey<TextIds[keyof TextIds]>;

type Translate = {
  (key: MessageKey | MessageDescriptor, values?: PlainMessageValues): string;
  (key: MessageKey | MessageDescriptor, values: MessageValues): ReactNode[];
};

/**
 * Numbers and dates are written as the locale does, also within texts of another language. When the time zone changes,
 * a new record has all times written anew.
 */
export function createLocaleRecord(
  locale: Locale,
  catalogues: readonly Catalogue[],
  language = locale,
  timeZone?: string,
) {
  const translate = (key: string | MessageDescriptor, values?: MessageValues) =>
    lang(catalogues, language, key, values, locale);
  return {
    locale,
    lang: translate as Translate,
    /** For an id that comes from outside, such as a currency or a back end's code; gives back what it doesn't know. */
    langOrKey: translate as (text: string, values?: PlainMessageValues) => string,
    num: getNumberTranslator(locale),
    date: (value: Date | string | number | null | undefined, layout: DateFormat) =>
      formatDate(value, layout, locale, timeZone),
    /** The short name of the time zone in which `date` writes: "CET". */
    zone: () => getTimeZoneLabel(locale),
  };
}
export type LocaleRecord = ReturnType<typeof createLocaleRecord>;
