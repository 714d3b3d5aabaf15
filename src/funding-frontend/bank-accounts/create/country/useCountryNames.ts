import { useState } from 'react';
import { useLocale } from '~/design-system';
import { useAsync } from '~/page-kit';
import { loadCountryNames } from '../../../translations/countries';

type CountryNames = Awaited<ReturnType<typeof loadCountryNames>>;

/** They come with the form that needs them, in the user's language. Without them the back end's names show. */
export function useCountryNames() {
  const { locale } = useLocale();
  const [names, setNames] = useState<CountryNames>();
  useAsync<CountryNames>(
    () => loadCountryNames(locale),
    setNames,
    () => setNames({}),
    [locale],
  );
  return names;
}
