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
  /** Message IDs. Each package adds its own IDs next to its translations. */
  interface MessageIds {}
}

type WithBaseKey<Row> = Row extends `${infer Base}_${'0' | 'plural'}` ? Row | Base : Row;
/** Message ID for `lang`. If a message has singular and plural forms, this can be the common part of their IDs. */
export type MessageKey = WithBaseKey<MessageIds[keyof MessageIds]>;

type Translate = {
  (key: MessageKey | MessageDescriptor, values?: PlainMessageValues): string;
  (key: MessageKey | MessageDescriptor, values: MessageValues): ReactNode[];
};

/**
 * Creates the functions that `useLocale` returns. Numbers and dates are formatted for `locale`, even within text in
 * another language. When the time zone changes, a new record is created, so that all times are formatted again.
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
    /** Translates IDs from outside the app, such as currencies or back-end codes. Returns unknown IDs unchanged. */
    langOrKey: translate as (text: string, values?: PlainMessageValues) => string,
    num: getNumberTranslator(locale),
    date: (value: Date | string | number | null | undefined, layout: DateFormat) =>
      formatDate(value, layout, locale, timeZone),
    /** Short name for the time zone that `date` uses, such as "CET". */
    zone: () => getTimeZoneLabel(locale),
  };
}
export type LocaleRecord = ReturnType<typeof createLocaleRecord>;
