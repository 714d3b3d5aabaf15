import { useEffect, useEffectEvent } from 'react';
import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';
import { useAppConfig } from '~/app-shell/trading-config';
import { DivisionId } from '../enumerations/DivisionId';
import { useGraphQLSession } from './GraphQLProvider';
import { EMPTY_TRADING_STATUS, type StatusUpdate, type TradingStatus } from './StatusUpdate';

const emptyTradingStatus$ = createStore<TradingStatus>(() => EMPTY_TRADING_STATUS);

/**
 * Returns the instruments in which the account has open trades or holdings. Always empty for accounts in division KT.
 */
export function useTradingStatus(): TradingStatus {
  const status = useStore(useGraphQLSession()?.status.status$ ?? emptyTradingStatus$);
  return useAppConfig().selectedAccount.division === DivisionId.KT ? EMPTY_TRADING_STATUS : status;
}

/** Creates a hook that calls `onChange` for each change to the given part of the portfolio. */
const createPortfolioChangeHook =
  <Part extends 'orders' | 'trades' | 'transactions'>(part: Part) =>
  (onChange: (changes: NonNullable<StatusUpdate[Part]>) => void) => {
    const status = useGraphQLSession()?.status;
    const notify = useEffectEvent(onChange);
    useEffect(
      () =>
        status?.subscribe((update) => {
          const changes = update[part];
          if (changes) notify(changes);
        }),
      [status],
    );
  };

export const useOrdersStatus = createPortfolioChangeHook('orders');
export const useTradesStatus = createPortfolioChangeHook('trades');
export const useTransactionsStatus = createPortfolioChangeHook('transactions');
