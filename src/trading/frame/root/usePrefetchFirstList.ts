import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';
import { runAfter } from '~/platform/clock';
import { useAccount } from '../../data/account/AccountProvider';
import { getFavouriteIds, getFavouritesQueryOptions } from '../../data/favourites/useFavouriteInstruments';
import { useFlag } from '../../data/flags/useFlag';
import { useGatewayAccount } from '../../data/gateway/useGatewayAccount';
import { useNavigationStoreValue } from '../../data/navigation/navigationStore';
import { getFavouritePagesQueryOptions } from '../../markets/lists/useFavoriteInstrumentsWithPrices';

/**
 * Prefetches the favourites if the home screen has the current design and starts with them. Returns whether the
 * account's screens may be rendered. Rendering starts one task later, so that slow phones send the requests first.
 */
export function usePrefetchFirstList(): boolean {
  const queryClient = useQueryClient();
  const account = useGatewayAccount();
  const { experience } = useAccount();
  const isCurrentHome = useFlag('currentHome');
  const list = useNavigationStoreValue('selectedWatchlist');
  const isShown = experience === 'MARGIN' && isCurrentHome && list === 'FAVOURITES';

  const prefetch = useEffectEvent(async () => {
    if (!account || !isShown) return;
    const ids = getFavouriteIds(await queryClient.fetchQuery(getFavouritesQueryOptions(account)));
    if (ids.length > 0) await queryClient.prefetchInfiniteQuery(getFavouritePagesQueryOptions(account, ids));
  });
  const hasAccount = account !== undefined;
  const [hasStarted, setHasStarted] = useState(false);
  useEffect(() => {
    if (!hasAccount) return undefined;
    // Errors are ignored here, because the favourites list repeats failed requests and displays their errors.
    prefetch().catch(() => undefined);
    return runAfter(0, () => setHasStarted(true));
  }, [hasAccount]);
  return hasStarted;
}
