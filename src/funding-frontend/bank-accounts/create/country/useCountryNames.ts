import { useState } from 'react';
import { useLocale } from '~/design-system';
import { useAsync } from '~/page-kit';
import { loadCountryNames } from '../../../translations/countries';

type CountryNames = Awaited<ReturnType<typeof loadCountryNames>>;

/** Loads the localised country names. Returns an empty object on failure, so that the back end's names are used. */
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
