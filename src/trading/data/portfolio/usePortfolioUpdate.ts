import { type Query, useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { useLocale } from '~/design-system';
import { useAccount } from '../account/AccountProvider';
import { gatewayUrls, getUrlWithParams } from '../gateway/gatewayUrls';
import { useGatewayAccount } from '../gateway/useGatewayAccount';
import { useInstrumentsService } from '../instruments/InstrumentsServiceProvider';
import { portfolioQueryKey } from '../queryCache/portfolioQueryKey';
import { StreamEvents } from '../streams/StreamEvents';
import { useStreamV2 } from '../streams/useStream';
import {
  handlePortfolioUpdates,
  invalidatePortfolio,
  type PortfolioEventData,
  type PortfolioUpdateContext,
  type ShowPortfolioToast,
} from './handlePortfolioUpdates';

const portfolioEventTypes = [
  StreamEvents.OrderAdd,
  StreamEvents.OrderDelete,
  StreamEvents.TradeAdd,
  StreamEvents.TradeDelete,
  StreamEvents.TransactionAdd,
];

/** Listens for changes to the selected account's orders and trades. Mounted once by the account's navigation. */
export function usePortfolioUpdate(showToast: ShowPortfolioToast, navigation: PortfolioUpdateContext['navigation']) {
  const account = useGatewayAccount();
  const isSpot = useAccount().experience === 'SPOT';
  const { lang, num } = useLocale();
  const cache = useQueryClient();
  const instruments = useInstrumentsService();
  const address =
    account &&
    account.gateway.uri + getUrlWithParams(gatewayUrls.portfolio.stream, { server: account.server, id: account.id });

  // Remove the previous account's cached portfolio lists, because they would go stale without its stream.
  const { server, id } = account ?? {};
  useEffect(() => {
    if (!server || !id) return undefined;
    const isAccountQuery = ({ queryKey }: Query) => queryKey.includes(server) && queryKey.includes(id);
    return () => cache.removeQueries({ queryKey: portfolioQueryKey, predicate: isAccountQuery });
  }, [cache, server, id]);

  useStreamV2<PortfolioEventData>(
    portfolioEventTypes,
    address,
    true,
    (message) => void handlePortfolioUpdates(message, { showToast, lang, num, isSpot, navigation, cache, instruments }),
    (state) => {
      // The stream doesn't send the current state when it connects, so lists requested earlier may lack changes.
      if (state === 'open' && cache.getQueryCache().find({ queryKey: portfolioQueryKey, exact: false }))
        invalidatePortfolio(cache);
    },
  );
}
