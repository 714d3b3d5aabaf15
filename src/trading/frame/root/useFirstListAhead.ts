import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';
import { after } from '~/platform/clock';
import { useAccount } from '../../data/account/AccountProvider';
import { favouritesQuery, idsOf } from '../../data/favourites/useFavouriteInstruments';
import { useFlag } from '../../data/flags/useFlag';
import { useGatewayAccount } from '../../data/gateway/useGatewayAccount';
import { useNavigationChoice } from '../../data/navigation/navigationStore';
import { favouritePagesQuery } from '../../markets/lists/useFavoriteInstrumentsWithPrices';

/**
 * Asks for the list that an account's screens begin with, and tells when they may be drawn: one task later, so that on a
 * slow phone the requests are on their way meanwhile.
 */
export function useFirstListAhead(): boolean {
  const cache = useQueryClient();
  const account = useGatewayAccount();
  const { experience } = useAccount();
  const isCurrentHome = useFlag('currentHome');
  const list = useNavigationChoice('selectedWatchlist');
  const isShown = experience === 'MARGIN' && isCurrentHome && list === 'FAVOURITES';

  const readAhead = useEffectEvent(async () => {
    if (!account || !isShown) return;
    const ids = idsOf(await cache.fetchQuery(favouritesQuery(account)));
    if (ids.length > 0) await cache.prefetchInfiniteQuery(favouritePagesQuery(account, ids));
  });
  const isKnown = account !== undefined;
  const [hasAsked, setHasAsked] = useState(false);
  useEffect(() => {
    if (!isKnown) return undefined;
    // The list itself says what went wrong.
    readAhead().catch(() => undefined);
    return after(0, () => setHasAsked(true));
  }, [isKnown]);
  return hasAsked;
}
