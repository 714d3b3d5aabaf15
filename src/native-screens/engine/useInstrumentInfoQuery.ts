/*
 * Loads the details of one instrument for one account and converts the market hours into the form
 * that the design system displays. Nothing is kept for later: with both times at 0, the data is
 * stale at once and leaves the cache when no component uses it.
 */
import { useQuery } from '@tanstack/react-query';
import { type OpeningHours } from '~/design-system';
import { transformMarketHoursNew } from '~/design-system/older';
import { refetchUntilLoadedOptions } from '~/platform/createQueryClient';
import { retryUpTo } from '~/platform/retries';
import { useTradingEngine } from './useTradingEngine';
import { enginePaths, type FinancingData, type InstrumentInfoResponse } from './engineApi';

/**
 * Financing data is optional, but market hours are required.
 */
export type InstrumentExtendedInfo = { financingData?: FinancingData; marketHours: OpeningHours };

/** Fetches an instrument's financing costs and market hours. */
export function useInstrumentInfoQuery(accountID: string, instrument: string) {
  const { marlUrl, getAccessToken, fetchFromEngine } = useTradingEngine();
  return useQuery({
    queryKey: ['instrument-info', marlUrl, accountID, instrument, getAccessToken],
    // The conversion runs inside the query function, so the cache holds converted hours, and an
    // error thrown by the conversion counts as a failed request.
    queryFn: async ({ signal }): Promise<InstrumentExtendedInfo> => {
      const { extendedInfo } = await fetchFromEngine<InstrumentInfoResponse>({
        name: 'instrument information',
        path: enginePaths.instrumentInfo,
        ids: { accountID, instrument },
        signal,
      });
      const { financingData, marketHours } = extendedInfo;
      return { financingData, marketHours: transformMarketHoursNew(marketHours) };
    },
    staleTime: 0,
    gcTime: 0,
    retry: retryUpTo(1),
    ...refetchUntilLoadedOptions,
  });
}
