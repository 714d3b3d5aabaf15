import { useQuery } from '@tanstack/react-query';
import { retryUpTo } from '~/platform/retries';
import { useTradingEngine } from './useTradingEngine';
import { ASSET_CLASS_TAG, AssetClass, type EngineInstrument, enginePaths, type InstrumentsResponse } from './engineApi';

/** Instrument from the engine. `assetClass` is only set if the class has its own key information documents. */
export type NativeInstrument = EngineInstrument & { assetClass?: AssetClass };
/** Instruments by the engine's name for them. */
export type InstrumentsMap = Partial<Record<string, NativeInstrument>>;

/** Returns the asset class from an instrument's tags, or an empty string if there is none. */
export const getAssetClassTag = ({ tags = [] }: Pick<EngineInstrument, 'tags'>) =>
  tags.find(({ type }) => type === ASSET_CLASS_TAG)?.name ?? '';

export const getInstrumentAssetClass = (instrument: Pick<EngineInstrument, 'tags'>): AssetClass | undefined =>
  Object.values(AssetClass).find((assetClass) => assetClass === getAssetClassTag(instrument));

/** Fetches all instruments that the account can trade. */
export function useInstrumentsQuery(accountID: string) {
  const { marlUrl, getAccessToken, fetchFromEngine } = useTradingEngine();
  return useQuery({
    queryKey: ['instruments', marlUrl, accountID, getAccessToken],
    queryFn: async ({ signal }): Promise<InstrumentsMap> => {
      const { instruments } = await fetchFromEngine<InstrumentsResponse>({
        name: 'instruments',
        path: enginePaths.instruments,
        ids: { accountID },
        signal,
      });
      return Object.fromEntries(
        instruments.map((instrument) => [
          instrument.name,
          { ...instrument, assetClass: getInstrumentAssetClass(instrument) },
        ]),
      );
    },
    staleTime: Infinity,
    gcTime: Infinity,
    retry: retryUpTo(1),
  });
}
