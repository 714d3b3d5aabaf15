/*
 * Looks up a bank by identifier and type, encoding both so that reserved characters can't change
 * the path; the response may be null.
 */
import { useAjax } from '../../../core/api/useAjax';
import { type Bank } from '../../records/bankAccount';
import { type BankIdentifierType } from '../countryRules';

/** Returns the API calls for the bank registry. */
export function useBlis() {
  const { get } = useAjax();
  return {
    getBlis: (identifier: string, type: BankIdentifierType) =>
      get<Bank | null>(`/api/v1/bank/blis/${encodeURIComponent(type)}/${encodeURIComponent(identifier)}`),
  };
}
