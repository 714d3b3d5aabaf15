import { useRef } from 'react';
import { useAjax } from '../../core/api/useAjax';
import { type Country } from '../records/bankAccount';

/** Loads the countries that the back end supports. Each component requests them only once, unless the request fails. */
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
