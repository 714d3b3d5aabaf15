import { type ReactNode } from 'react';
import { type Locale } from '../locale/Locale';
import { LocaleProvider } from '../locale/LocaleProvider';
import { translations } from './index';
import { translations as olderTranslations } from './older';

type Props = { locale: Locale; children?: ReactNode };

/** The design system's own texts. */
export const PembloLocaleProvider = (props: Props) => <LocaleProvider translations={translations} {...props} />;

/** The same with the words of the older build. */
export const OlderPembloLocaleProvider = ({ locale, children }: Props) => (
  <PembloLocaleProvider locale={locale}>
    <LocaleProvider translations={olderTranslations} locale={locale}>
      {children}
    </LocaleProvider>
  </PembloLocaleProvider>
);
