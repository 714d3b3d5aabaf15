import { useAjax } from '../../core/api/useAjax';
import { type FundingHistoryPage, historyPath, type HistoryQuery } from './historyQuery';

export function useFundingHistory() {
  const { get } = useAjax();
  return { getFundingHistory: (query: HistoryQuery) => get<FundingHistoryPage>(historyPath(query)) };
}
