import { useQuery } from '@tanstack/react-query';
import { type OpeningHours } from '~/design-system';
import { transformMarketHoursNew } from '~/design-system/older';
import { readUntilThere } from '~/platform/createQueryClient';
import { repeatedUpTo } from '~/platform/retries';
import { useEngine } from './useEngine';
import { enginePaths, type FinancingData, type InstrumentInfoAnswer } from './wire';

export type InstrumentExtendedInfo = { financingData?: FinancingData; marketHours: OpeningHours };

/** What holding an instrument costs, and when it trades. */
export function useInstrumentInfoQuery(accountID: string, instrument: string) {
  const { marlUrl, getAccessToken, ask } = useEngine();
  return useQuery({
    queryKey: ['instrument-info', marlUrl, accountID, instrument, getAccessToken],
    queryFn: async ({ signal }): Promise<InstrumentExtendedInfo> => {
      const { extendedInfo } = await ask<InstrumentInfoAnswer>({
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
    retry: repeatedUpTo(1),
    ...readUntilThere,
  });
}
