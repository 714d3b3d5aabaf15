/*
 * Loads the economic events of a time range and returns them grouped by day. The hook collects
 * gateway, account and language, `fetchCalendar` builds and sends the request, and `select`
 * converts the response. The cache therefore holds the response as fetched.
 */
import { skipToken, useQuery } from '@tanstack/react-query';
import { useAuth } from '~/app-shell/auth';
import { useAppConfig } from '~/app-shell/trading-config';
import { type AccessTokenGetter } from '~/platform/http';
import { useAccount } from '../../data/account/AccountProvider';
import { useEnvironment } from '../../data/environment/useEnvironment';
import { parsePage } from '../../data/gateway/responseParsers';
import { gatewayUrls, getUrlWithParams } from '../../data/gateway/gatewayUrls';
import { fetchData } from '../../data/gateway/requests';
import {
  type EconomicCalendarEvent,
  type EconomicCalendarItems,
  transformCalendarResponse,
} from './EconomicCalendarItem';

type GatewayAccess = { gateway: { uri: string }; getAccessToken: AccessTokenGetter };

export const fetchCalendar = (
  { gateway, getAccessToken }: GatewayAccess,
  divisionId: number,
  language: string,
  from: number,
  to: number,
  signal?: AbortSignal,
): Promise<unknown> => {
  const params = { divisionId: String(divisionId), language, from: String(from), to: String(to) };
  return fetchData(gateway.uri + getUrlWithParams(gatewayUrls.calendar.calendar, params), getAccessToken, signal);
};

/**
 * Shared object, so `items` keeps its identity across renders while there is no data.
 */
const noItems: EconomicCalendarItems = {};
/**
 * Defined outside the hook because a stable `select` function lets the query reuse its last result
 * instead of converting the response on each render.
 */
const parseCalendarItems = (response: unknown) =>
  transformCalendarResponse(parsePage<EconomicCalendarEvent>(response, []).data);

/** Loads economic events between two timestamps in milliseconds. Sends no request if `divisionId` is 0. */
export function useEconomicCalendarQuery(divisionId: number, from: number, to: number) {
  const { gateway } = useEnvironment();
  const { getAccessToken } = useAuth();
  const { id, server } = useAccount();
  // Keeps only the language, so "en-GB" becomes "en".
  const language = useAppConfig().locale.split('-')[0]!;
  const { data, ...query } = useQuery({
    queryKey: ['labs', 'calendar', divisionId, language, gateway, id, server, from, to],
    queryFn:
      divisionId > 0
        ? ({ signal }) => fetchCalendar({ gateway, getAccessToken }, divisionId, language, from, to, signal)
        : skipToken,
    select: parseCalendarItems,
  });
  // `isLoaded` distinguishes a response without events from the empty fallback.
  return { ...query, items: data ?? noItems, isLoaded: data !== undefined };
}
