import { useState } from 'react';
import { useLocale } from '~/design-system';
import { useAsync } from '~/page-kit';
import { loadCountryNames } from '../../../translations/countries';

type CountryNames = Awaited<ReturnType<typeof loadCountryNames>>;

/**
 * Loads the country names in the user's language. Returns an empty object if that fails, so that the names of the back
 * end are used.
 */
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
