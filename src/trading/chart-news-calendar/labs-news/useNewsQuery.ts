import { skipToken, useInfiniteQuery } from '@tanstack/react-query';
import { useAuth } from '~/app-shell/auth';
import { useAppConfig } from '~/app-shell/trading-config';
import { type refetchUntilLoadedOptions } from '~/platform/createQueryClient';
import { useAccount } from '../../data/account/AccountProvider';
import { useEnvironment } from '../../data/environment/useEnvironment';
import { parseList } from '../../data/gateway/responseParsers';
import { gatewayUrls, getUrlWithParams } from '../../data/gateway/gatewayUrls';
import { fetchData } from '../../data/gateway/requests';
import { PAGINATION_LIMIT } from '../../data/queryCache/pages';
import { type NewsItem, resolveNewsLanguageCode } from './NewsItem';

/** Loads a division's news page by page, latest first. Sends no request if `divisionId` is 0. */
export function useNewsQuery(
  divisionId: number,
  pageSize = PAGINATION_LIMIT,
  options?: typeof refetchUntilLoadedOptions,
) {
  const { gateway } = useEnvironment();
  const { getAccessToken } = useAuth();
  const { id, server } = useAccount();
  const language = resolveNewsLanguageCode(useAppConfig().locale, divisionId);
  const fetchNews = async (offset: number, signal: AbortSignal) => {
    const params = { divisionId: String(divisionId), language, offset: String(offset), limit: String(pageSize) };
    const url = gateway.uri + getUrlWithParams(gatewayUrls.news.news, params);
    const response = await fetchData<{ data?: unknown } | undefined>(url, getAccessToken, signal);
    // A response without a body is an error, not an empty list.
    return parseList<NewsItem>(response && (response.data ?? []), ['id']);
  };
  return useInfiniteQuery({
    ...options,
    queryKey: ['labs', 'news', divisionId, pageSize, language, gateway, id, server],
    queryFn: divisionId > 0 ? ({ pageParam, signal }) => fetchNews(pageParam, signal) : skipToken,
    initialPageParam: 0,
    getNextPageParam: (last, pages) => (last.length < pageSize ? undefined : pages.length * pageSize),
  });
}
