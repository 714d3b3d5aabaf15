import { skipToken, useQuery } from '@tanstack/react-query';
import { type Fund } from '~/app-shell/trading-config';
import { refetchUntilLoadedOptions } from '~/platform/createQueryClient';
import { TradeDirection } from '../enumerations/trading';
import { fetchAccountResource } from '../gateway/accountRequests';
import { parseList, parseRecord, parseRow } from '../gateway/responseParsers';
import { gatewayUrls } from '../gateway/gatewayUrls';
import { type GatewayAccount, useGatewayAccount } from '../gateway/useGatewayAccount';
import { type InstrumentDetails } from '../instruments/InstrumentDetails';
import { fetchInstrumentsDetails } from '../instruments/useInstrumentsDetailsQuery';
import { type PortfolioPosition, type PortfolioTrade, type PortfolioTradeRow } from './records';
import { useLoadAllPages } from './useLoadAllPages';
import { getUniqueRows, type LoadRows, type PageRequest, usePagedRows } from './usePagedRows';
import { useCompletePages } from './useCompletePages';

/**
 * Returns the trades from all pages as a single list. The rows calculate the profit themselves, because it changes with
 * every tick.
 */
export const getTradesWithPL = getUniqueRows;

export const getOpenPositionsWithInstrumentDetails = (
  trades: readonly PortfolioTrade[],
  instruments: readonly InstrumentDetails[],
): PortfolioTradeRow[] => {
  const byId = new Map(instruments.map((instrument) => [instrument.id, instrument]));
  return trades.map((trade) => {
    const instrumentDetails = byId.get(trade.instrument);
    return {
      ...trade,
      // Include trades without an instrument, because the user still has money in them.
      instrument: trade.instrument ?? '',
      instrumentDetails,
      instrumentName: instrumentDetails?.name,
      displayPrecision: instrumentDetails?.displayPrecision,
      marketOpen: instrumentDetails?.marketOpen,
      fillType: instrumentDetails?.fillType,
    };
  });
};

/** Fields without which a trade can't be displayed or closed. */
const requiredTradeFields = ['id', 'direction', 'quantity', 'price'] as const;

export async function fetchTrades(account: GatewayAccount, { offset, limit, signal }: PageRequest) {
  const page = { offset: String(offset), limit: String(limit) };
  return parseList<PortfolioTrade>(
    await fetchAccountResource(account, gatewayUrls.portfolio.trades, page, signal),
    requiredTradeFields,
  );
}

const loadTradeRows: LoadRows<PortfolioTradeRow> = async (account, page) => {
  const trades = await fetchTrades(account, page);
  const ids = trades.map(({ instrument }) => instrument).filter(Boolean);
  const details = await fetchInstrumentsDetails(account, ids);
  return { rows: getOpenPositionsWithInstrumentDetails(trades, details), receivedCount: trades.length };
};

export const getOpenPositionsQueryKey = ({
  gateway,
  accountId,
  server,
  fund,
}: {
  gateway?: { uri: string };
  accountId?: string;
  server?: string;
  fund?: Fund;
}) => ['portfolio', 'openPositions', gateway, accountId, server, fund];

const getAccountOpenPositionsKey = (account: GatewayAccount | undefined) =>
  getOpenPositionsQueryKey({ ...account, accountId: account?.id });

/** Returns the account's open trades from all loaded pages as a single list. */
export function useOpenPositionsQuery() {
  const query = usePagedRows(getAccountOpenPositionsKey, loadTradeRows);
  return { ...query, data: getTradesWithPL(query.data) };
}

/**
 * Loads all open trades. Returns those loaded so far. For a single instrument, returns an empty list until all pages
 * have loaded.
 */
export function useFetchAllOpenPositions(instrument?: string) {
  const query = usePagedRows(getAccountOpenPositionsKey, loadTradeRows);
  useLoadAllPages(query);
  const completePages = useCompletePages(query);
  const rows = getTradesWithPL(instrument ? completePages : query.data) ?? [];
  return {
    data: instrument ? rows.filter((trade) => trade.instrument === instrument) : rows,
    isLoading: query.isFetching,
    isError: query.isError,
    refetch: query.refetch,
  };
}

export const getPortfolioPositionByInstrumentQueryKey = (parts: {
  gatewayUri?: string;
  server?: string;
  accountId?: string;
  fund?: Fund;
  instrument: string;
}) => ['portfolio', 'position', parts.gatewayUri, parts.server, parts.accountId, parts.fund, parts.instrument];

async function fetchPosition(account: GatewayAccount, instrument: string, signal: AbortSignal) {
  const response = await fetchAccountResource(
    account,
    gatewayUrls.portfolio.positionByInstrument,
    { instrument },
    signal,
  );
  return parseRecord<PortfolioPosition>(response, ['data']);
}

export function usePortfolioPositionByInstrumentQuery(instrumentId?: string) {
  const account = useGatewayAccount();
  const instrument = instrumentId?.trim() ?? '';
  return useQuery({
    queryKey: getPortfolioPositionByInstrumentQueryKey({
      gatewayUri: account?.gateway.uri,
      server: account?.server,
      accountId: account?.id,
      fund: account?.fund,
      instrument,
    }),
    queryFn: account && instrument ? ({ signal }) => fetchPosition(account, instrument, signal) : skipToken,
    // Keep retrying, because the user can't sell coins without this data.
    ...refetchUntilLoadedOptions,
  });
}

/** Returns a trade and its instrument, or null if the instrument is unknown. */
export async function fetchTradeAndInstrumentDetails(tradeId: string, account: GatewayAccount, signal?: AbortSignal) {
  const response = await fetchAccountResource(account, gatewayUrls.portfolio.tradeById, { tradeId }, signal);
  const trade = parseRow<PortfolioTrade>(response, requiredTradeFields);
  // Reject trades without a valid direction, because profits, take profit and stop loss depend on it.
  if (!(trade.direction in TradeDirection)) throw new Error(`A trade must be LONG or SHORT, got: ${trade.direction}`);
  const [instrument] = trade.instrument ? await fetchInstrumentsDetails(account, [trade.instrument]) : [];
  return instrument ? { trade, instrument } : null;
}

/**
 * Returns a trade for the screens that modify it. Portfolio events don't reload it, but the screens refetch it
 * regularly.
 */
export function useTradeDetails(tradeId: string | undefined) {
  const account = useGatewayAccount();
  const query = useQuery({
    queryKey: ['tradeDetails', tradeId, account?.id, account?.server, account?.fund],
    queryFn: account && tradeId ? ({ signal }) => fetchTradeAndInstrumentDetails(tradeId, account, signal) : skipToken,
    // Don't cache the trade, because the form must start with its current values.
    gcTime: 0,
  });
  const { data, isLoading, isFetching, isError, error, failureCount, refetch } = query;
  return {
    trade: data?.trade ?? null,
    instrument: data?.instrument ?? null,
    loading: isLoading,
    isFetching,
    isError,
    error,
    failureCount,
    refetch,
  };
}
