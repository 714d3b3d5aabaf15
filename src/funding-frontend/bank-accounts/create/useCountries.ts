import { useRef } from 'react';
import { useAjax } from '../../core/api/useAjax';
import { type Country } from '../records/bankAccount';

/** The countries in which the back end knows banks. Whoever asks twice gets the same answer, unless it failed. */
export function useCountries() {
  const { get } = useAjax();
  const requestRef = useRef<Promise<Country[] | undefined>>(undefined);
  return {
    getCountries: () => {
      if (!requestRef.current)
        requestRef.current = get<Country[]>('/api/v1/countries/').catch((error: unknown) => {
          requestRef.current = undefined;
          throw error;
        });
      return requestRef.current;
    },
  };
}
