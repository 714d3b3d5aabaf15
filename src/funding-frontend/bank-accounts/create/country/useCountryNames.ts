import { useState } from 'react';
import { useAsync } from '../../../core/user/useAsync';

type Names = Readonly<Record<string, string>>;

const loadNames = async () => (await import('../../../translations/countries/en.json')).default;

/** They come with the form that needs them. Without them the back end's names show. */
export function useCountryNames() {
  const [names, setNames] = useState<Names>();
  useAsync<Names>(loadNames, setNames, () => setNames({}), []);
  return names;
}
