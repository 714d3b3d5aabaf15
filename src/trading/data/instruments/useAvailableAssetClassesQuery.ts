import { skipToken, useQuery } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';
import { AvailableAssetClasses } from '../enumerations/assetClasses';
import { buildAccountUrl, fetchAccountResource } from '../gateway/accountRequests';
import { parseList } from '../gateway/responseParsers';
import { gatewayUrls } from '../gateway/gatewayUrls';
import { type GatewayAccount, useGatewayAccount } from '../gateway/useGatewayAccount';

export type AvailableAssetClassesResult = { availableAssetClasses: AvailableAssetClasses[] };

type InstrumentCategory = { name: string };

const fetchInstrumentCategories = async (account: GatewayAccount, signal: AbortSignal) =>
  parseList<InstrumentCategory>(await fetchAccountResource(account, gatewayUrls.instruments.categories, {}, signal), [
    'name',
  ]);

const selectAvailableAssetClasses = (categories: InstrumentCategory[]): AvailableAssetClassesResult => ({
  availableAssetClasses: categories
    .map(({ name }) => name)
    .filter((name): name is AvailableAssetClasses => Object.hasOwn(AvailableAssetClasses, name)),
});

/** Returns the account's asset classes that the app supports. */
export function useAvailableAssetClassesQuery(onSuccess?: (result: AvailableAssetClassesResult) => void) {
  const account = useGatewayAccount();
  const query = useQuery({
    queryKey: ['available-asset-classes', account && buildAccountUrl(account, gatewayUrls.instruments.categories)],
    queryFn: account ? ({ signal }) => fetchInstrumentCategories(account, signal) : skipToken,
    select: selectAvailableAssetClasses,
  });

  const { data, dataUpdatedAt } = query;
  const notifySuccess = useEffectEvent(() => {
    if (data) onSuccess?.(data);
  });
  useEffect(() => notifySuccess(), [dataUpdatedAt]);
  return query;
}
