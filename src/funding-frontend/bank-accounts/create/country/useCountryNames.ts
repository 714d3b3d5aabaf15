import { useState } from 'react';
import { useAsync } from '../../../core/user/useAsync';

type Names = Readonly<Record<string, string>>;

/** They come with the form that needs them. Without them the back end's names show. */
export function useCountryNames() {
  const [names, setNames] = useState<Names>();
  useAsync<Names>(
    async () => (await import('../../../translations/countries/en.json')).default,
    setNames,
    () => setNames({}),
    [],
  );
  return names;
}
