/*
 * Loads account transactions page by page and narrows them down to the fills of one order. Both
 * the one-off fetch and the hook go through fetchOrderFills, which requests trading types only and
 * then drops rows that carry an account balance. The hook keeps requesting pages until none is
 * left and hands out the list only when it is complete.
 */
import { TradingTransactionTypes } from '../enumerations/conversions';
import { buildAccountUrl } from '../gateway/accountRequests';
import { parseList } from '../gateway/responseParsers';
import { gatewayUrls } from '../gateway/gatewayUrls';
import { fetchData } from '../gateway/requests';
import { type GatewayAccount } from '../gateway/useGatewayAccount';
import { PAGINATION_LIMIT } from '../queryCache/pages';
import { type PortfolioTransaction } from './records';
import { useLoadAllPages } from './useLoadAllPages';
import { getUniqueRows, type PageRequest, usePagedRows } from './usePagedRows';

/**
 * A balance of 0 counts as present, because only null and undefined lead to the second spelling.
 */
export const getAccountTransactionBalance = ({ accountBalance, accountBallance }: PortfolioTransaction) =>
  accountBalance ?? accountBallance;

export const getAccountTransactionBalanceChange = ({
  accountBalanceChange,
  accountBallanceChange,
}: PortfolioTransaction) => accountBalanceChange ?? accountBallanceChange;

/** Whether the transaction changed the account balance without a trade. */
export const isAccountTransaction = (transaction: PortfolioTransaction): boolean =>
  getAccountTransactionBalance(transaction) !== undefined;

type TransactionsRequest = PageRequest & { orderId?: string; types?: readonly string[] };

/** Returns a page of the account's transactions, newest first. */
export async function fetchTransactions(
  account: Omit<GatewayAccount, 'fund'>,
  { offset, limit, orderId, types = [], signal }: TransactionsRequest,
): Promise<PortfolioTransaction[]> {
  const address = buildAccountUrl(account, gatewayUrls.portfolio.transactions, {
    offset: String(offset),
    limit: String(limit),
    orderId,
  });
  // Types A and B become "&type=A,B". The leading "&" relies on the address already having a query
  // string. Without types, no filter is sent.
  const filter = types.length > 0 ? `&type=${types.join()}` : '';
  return parseList<PortfolioTransaction>(await fetchData(address + filter, account.getAccessToken, signal), ['id']);
}

/**
 * The received count is taken before filtering, because paging compares it with the limit. If 3
 * rows of a full page of 50 are dropped, a count of 47 would look like the last page and end the
 * loading early.
 */
async function fetchOrderFills(account: Omit<GatewayAccount, 'fund'>, orderId: string, page: PageRequest) {
  const transactions = await fetchTransactions(account, { ...page, orderId, types: TradingTransactionTypes });
  return { rows: transactions.filter((row) => !isAccountTransaction(row)), receivedCount: transactions.length };
}

/** Returns a page of the trade transactions that resulted from an order. */
export const fetchOrderClosedTransactions = async (
  account: Omit<GatewayAccount, 'fund'>,
  orderId: string,
  { offset = 0, limit = PAGINATION_LIMIT }: { offset?: number; limit?: number } = {},
): Promise<PortfolioTransaction[]> => (await fetchOrderFills(account, orderId, { offset, limit })).rows;

/** Returns all fills of an order, or undefined until all pages have loaded. */
export function useOrderClosedTransactionsQuery(orderId: string | undefined) {
  const query = usePagedRows<PortfolioTransaction>(
    (account) => [
      'portfolio',
      'order-closed-transactions',
      account?.gateway.uri,
      account?.server,
      account?.id,
      orderId,
      PAGINATION_LIMIT,
    ],
    (account, page) => fetchOrderFills(account, orderId ?? '', page),
    { enabled: Boolean(orderId) },
  );
  useLoadAllPages(query);
  const { isError, error, refetch, status, fetchStatus, hasNextPage } = query;
  // Before the first page arrives there is no next page either, so the data must be checked as
  // well.
  const isComplete = Boolean(query.data) && !hasNextPage;
  // Loading is derived here so that it stays true between pages: with two of three pages loaded,
  // the data is still undefined. It is false without an order ID and after an error.
  return {
    data: isComplete ? getUniqueRows(query.data) : undefined,
    isLoading: Boolean(orderId) && !isError && !isComplete,
    isError,
    error,
    refetch,
    status,
    fetchStatus,
  };
}
