import { useEffect, useState } from 'react';
import { type Locale, Theme } from '~/design-system';
import { COOKIE_THEME, getLocale, setLocale } from '~/page-kit';
import { cookies } from '~/platform/cookies';

/** Returns the theme and the language, which persist across reloads. */
export function usePreferences() {
  const [theme, setTheme] = useState(() => (cookies.get(COOKIE_THEME) === Theme.Dark ? Theme.Dark : Theme.Light));
  const [locale, setLocaleState] = useState(getLocale);

  useEffect(() => {
    cookies.set(COOKIE_THEME, theme);
    document.documentElement.dataset.theme = theme === Theme.Dark ? 'dark' : 'light';
    document.documentElement.lang = locale;
  }, [theme, locale]);

  return {
    theme,
    locale,
    toggleTheme: () => setTheme((current) => (current === Theme.Dark ? Theme.Light : Theme.Dark)),
    chooseLocale: (newLocale: Locale) => {
      setLocale(newLocale);
      setLocaleState(newLocale);
    },
  };
}
export type Preferences = ReturnType<typeof usePreferences>;
