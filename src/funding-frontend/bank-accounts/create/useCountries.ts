import { useRef } from 'react';
import { useAjax } from '../../core/api/useAjax';
import { type Country } from '../records/bankAccount';

/** The countries in which the back end knows banks. Whoever asks twice gets the same answer, unless it failed. */
export function useCountries() {
  const { get } = useAjax();
  const asked = useRef<Promise<Country[] | undefined>>(undefined);
  return {
    getCountries: () => {
      if (!asked.current)
        asked.current = get<Country[]>('/api/v1/countries/').catch((error: unknown) => {
          asked.current = undefined;
          throw error;
        });
      return asked.current;
    },
  };
}
