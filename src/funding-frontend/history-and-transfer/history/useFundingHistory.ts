/*
 * Provides a typed GET request for one page of the funding history, addressed by the query.
 */
import { useAjax } from '../../core/api/useAjax';
import { buildHistoryPath, type FundingHistoryPage, type HistoryQuery } from './historyQuery';

export function useFundingHistory() {
  const { get } = useAjax();
  return { getFundingHistory: (query: HistoryQuery) => get<FundingHistoryPage>(buildHistoryPath(query)) };
}
