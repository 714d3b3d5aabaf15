import { skipToken, useQuery } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';
import { AvailableAssetClasses } from '../enumerations/assetClasses';
import { gatewayUrls, getUrlWithParams } from '../gateway/gatewayUrls';
import { fetchData } from '../gateway/requests';
import { accountParameters, useGatewayAccount } from '../gateway/useGatewayAccount';

export type AvailableAssetClassesResult = { availableAssetClasses: AvailableAssetClasses[] };

const select = (categories: { name: string }[]): AvailableAssetClassesResult => ({
  availableAssetClasses: categories
    .map(({ name }) => name)
    .filter((name): name is AvailableAssetClasses => Object.hasOwn(AvailableAssetClasses, name)),
});

/** The asset classes that the account may trade and the app can show. */
export function useAvailableAssetClassesQuery(onSuccess?: (result: AvailableAssetClassesResult) => void) {
  const account = useGatewayAccount();
  const address =
    account && account.gateway.uri + getUrlWithParams(gatewayUrls.instruments.categories, accountParameters(account));
  const query = useQuery({
    queryKey: ['available-asset-classes', address],
    queryFn:
      account && address
        ? ({ signal }) => fetchData<{ name: string }[]>(address, account.getAccessToken, signal)
        : skipToken,
    select,
  });

  const { data, dataUpdatedAt } = query;
  const tell = useEffectEvent(() => {
    if (data) onSuccess?.(data);
  });
  useEffect(() => tell(), [dataUpdatedAt]);
  return query;
}
