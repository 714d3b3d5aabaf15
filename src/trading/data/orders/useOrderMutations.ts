import { type MutationKey, useQueryClient } from '@tanstack/react-query';
import { type AccessTokenGetter, HttpError, type HttpResponse } from '~/platform/http';
import { useAccount } from '../account/AccountProvider';
import { useEnvironment } from '../environment/useEnvironment';
import { mutationGatewayUrls } from '../gateway/gatewayUrls';
import { deleteData, postData, putData } from '../gateway/requests';
import { useExecutionUrl } from '../gateway/useExecutionUrl';
import { useGraphQLSession } from '../graphql/GraphQLProvider';
import { useGatewayAccount } from '../gateway/useGatewayAccount';
import { invalidatePortfolio } from '../portfolio/handlePortfolioUpdates';
import { type PortfolioTrade } from '../portfolio/records';
import { getOpenPositionsQueryKey } from '../portfolio/useOpenPositions';
import { getPendingOrdersQueryKey } from '../portfolio/usePortfolioOrders';
import { useUpdateInfiniteCache } from '../queryCache/useUpdateInfiniteCache';
import { runAndReportErrors } from './runAndReportErrors';
import { type OrderBody } from './buildOrderRequest';
import { parseDeleteResponse } from './parseDeleteResponse';
import { type ExecutionResult, NotSentError } from './ExecutionResult';
import { getTokenWithTimeout } from './getTokenWithTimeout';
import { type AdjustTrackedOperations, type OnDone, withAdjust } from './withAdjust';

type SendRequest = (url: string, getAccessToken: AccessTokenGetter, body: OrderBody) => Promise<HttpResponse>;
/** Parses a write response. `id` is the ID of the order or trade to be changed. */
type ParseResponse = (reply: HttpResponse, id?: string) => ExecutionResult;

/** Only an order, trade or transaction ID proves success. */
const parseWriteResponse: ParseResponse = ({ data }) => {
  const reply = data as ExecutionResult | null | undefined;
  if (reply?.id || reply?.transactionId) return reply;
  throw new HttpError(
    'ERR_UNREADABLE',
    "The gateway's response does not contain the ID of an order, trade or transaction",
  );
};

const { orders, trades } = mutationGatewayUrls.execution;

/**
 * Creates a hook for one type of write. Each call sends a single request to the account that was selected when the
 * component rendered.
 */
const createExecutionHook = (
  operation: AdjustTrackedOperations,
  template: typeof orders | typeof trades,
  send: SendRequest,
  parseResponse = parseWriteResponse,
) => {
  const useMutationWithAdjust = withAdjust(operation);
  return function useExecution(mutationKey: MutationKey, onDone?: OnDone, target?: { id?: string }) {
    const { url, getAccessToken } = useExecutionUrl(template, target?.id);
    const cache = useQueryClient();
    const session = useGraphQLSession();
    const mutation = useMutationWithAdjust({
      mutationKey,
      mutationFn: async ({ url: address, id, body }) => {
        if (!address) throw new NotSentError('No account is selected, or the ID of the order or trade is missing');
        return parseResponse(await send(address, () => getTokenWithTimeout(getAccessToken), body), id);
      },
      onSuccess: (reply, { body, onDone: notifyDone }) => {
        // Reload the lists in case the stream is disconnected. Users who don't see their order might send it again.
        invalidatePortfolio(cache);
        session?.refetchOpenPortfolio().catch(() => undefined);
        // Use the request's callback, because the component may show another order or account by now.
        return notifyDone?.(reply, body);
      },
    });
    // Without an ID, the request would target all orders or trades.
    const address = target && !target.id ? undefined : url;
    return {
      run: (body: OrderBody) => mutation.mutateAsync({ url: address, id: target?.id, body, onDone }),
      isLoading: mutation.isPending,
      error: mutation.error,
    };
  };
};

const useCreateOrder = createExecutionHook('CreateOrderMutation', orders, postData);
const useModifyOrder = createExecutionHook('ModifyOrderMutation', orders, putData);
const useCancelOrder = createExecutionHook('CancelPendingOrderMutation', orders, deleteData, parseDeleteResponse);
const useModifyTrade = createExecutionHook('ModifyTradeMutation', trades, putData);
const useCloseTrade = createExecutionHook('CloseTradeMutation', trades, deleteData, parseDeleteResponse);

export function useCreateOrderMutation(mutationKey: MutationKey) {
  const { run, isLoading, error } = useCreateOrder(mutationKey);
  return { createOrder: run, mutationLoading: isLoading, error };
}

/** Updates the list of pending orders itself, because the gateway sends no event for modified orders. */
export function useModifyOrderMutation(
  mutationKey: MutationKey,
  orderId: string | undefined,
  { onSuccess }: { onSuccess?: OnDone } = {},
) {
  const { onReplaceItemSuccess } = useUpdateInfiniteCache(getPendingOrdersQueryKey(useGatewayAccount()));
  const onDone: OnDone = (reply, body) => {
    const { price, takeProfit = null, stopLoss = null, expiryTime = null } = body;
    // A modification replaces the order, so omitted values are removed.
    if (orderId) onReplaceItemSuccess({ price, takeProfit, stopLoss, expiryTime, ...reply, id: orderId });
    runAndReportErrors(() => onSuccess?.(reply, body));
  };
  const { run, isLoading, error } = useModifyOrder(mutationKey, onDone, { id: orderId });
  return { modifyOrder: run, mutationOrderLoading: isLoading, error };
}

type CancelCallbacks = { onSuccess?: (reply: ExecutionResult) => void; onError?: (error: Error) => void };

export function useCancelOrderMutation(mutationKey: MutationKey, orderId: string | undefined) {
  const { run, isLoading, error } = useCancelOrder(mutationKey, undefined, { id: orderId });
  return {
    /** Calls the callbacks even if the order's row is unmounted. */
    cancelPendingOrder: (body: OrderBody, { onSuccess, onError }: CancelCallbacks = {}) => {
      run(body).then(
        (reply) => runAndReportErrors(() => onSuccess?.(reply)),
        (failure: Error) => runAndReportErrors(() => onError?.(failure)),
      );
    },
    /** Like `cancelPendingOrder`, but returns a promise for `runOrder`. */
    cancelOrder: run,
    cancelOrderLoading: isLoading,
    error,
  };
}

/** Returns functions that update the cached list of open positions. */
function useOpenPositionsCache() {
  const { gateway } = useEnvironment();
  const { id, server, fund } = useAccount();
  return useUpdateInfiniteCache<PortfolioTrade>(getOpenPositionsQueryKey({ gateway, accountId: id, server, fund }));
}

export function useModifyTradeMutation(mutationKey: MutationKey, tradeId: string | undefined) {
  const { onReplaceItemSuccess } = useOpenPositionsCache();
  const onDone: OnDone = (reply, { takeProfit, stopLoss }) => {
    if (tradeId) onReplaceItemSuccess({ takeProfit, stopLoss, ...reply, id: tradeId });
  };
  const { run, isLoading, error } = useModifyTrade(mutationKey, onDone, { id: tradeId });
  return { modifyTrade: run, mutationTradeLoading: isLoading, error };
}

/** If `isReduceTrade` is true, the trade stays in the list, because part of it remains open. */
export function useCloseTradeMutation(mutationKey: MutationKey, tradeId: string | undefined, isReduceTrade = false) {
  const { onDeleteSuccess } = useOpenPositionsCache();
  const onDone: OnDone = () => {
    if (tradeId && !isReduceTrade) onDeleteSuccess(tradeId);
  };
  const { run, isLoading, error } = useCloseTrade(mutationKey, onDone, { id: tradeId });
  return { closeTrade: run, closeTradeLoading: isLoading, error };
}
