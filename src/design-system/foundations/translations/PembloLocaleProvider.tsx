/*
 * Provides the design system's messages to the components below, and for the older design nests a
 * second provider inside the first, so that the older wording is found first and other messages
 * still come from the outer catalogue.
 */
import { type ReactNode } from 'react';
import { type Locale } from '../locale/Locale';
import { LocaleProvider } from '../locale/LocaleProvider';
import { translations } from './index';
import { translations as olderTranslations } from './older';

type Props = { locale: Locale; children?: ReactNode };

export const PembloLocaleProvider = (props: Props) => <LocaleProvider translations={translations} {...props} />;

/** Like `PembloLocaleProvider`, but with the older design's wording. */
export const OlderPembloLocaleProvider = ({ locale, children }: Props) => (
  <PembloLocaleProvider locale={locale}>
    <LocaleProvider translations={olderTranslations} locale={locale}>
      {children}
    </LocaleProvider>
  </PembloLocaleProvider>
);
