import { skipToken, useQuery } from '@tanstack/react-query';
import { useEffect, useMemo, useState } from 'react';
import { type Side } from '~/design-system';
import { runAfter } from '~/platform/clock';
import { retryUpTo } from '~/platform/retries';
import { useGatewayAccount } from '../gateway/useGatewayAccount';
import {
  buildOrderPreviewRequestBody,
  fetchOrderPreview,
  getOrderPreviewQueryKey,
  isOrderPreviewInputReady,
  type OrderPreviewFields,
  type OrderPreviewRequest,
} from './orderPreview';

const DEBOUNCE_MS = 400;

/** Asks for the margin once the order has stayed the same for a while. */
export function useOrderPreviewQuery({
  body,
  debounceMs = DEBOUNCE_MS,
}: {
  body?: OrderPreviewRequest;
  debounceMs?: number;
}) {
  const account = useGatewayAccount();
  // Orders are told apart by what they say: a screen may build an equal one each time it is drawn.
  const serializedBody = body && JSON.stringify(body);
  const [debouncedBody, setDebouncedBody] = useState<string>();
  useEffect(() => {
    if (serializedBody === undefined) return undefined;
    const cancel = runAfter(debounceMs, () => setDebouncedBody(serializedBody));
    return () => {
      cancel();
      setDebouncedBody(undefined);
    };
  }, [serializedBody, debounceMs]);

  const isDebouncing = serializedBody !== undefined && debouncedBody !== serializedBody;
  const requestedBody = serializedBody === undefined || isDebouncing ? undefined : body;
  const query = useQuery({
    queryKey: getOrderPreviewQueryKey({
      gatewayUri: account?.gateway.uri,
      server: account?.server,
      accountId: account?.id,
      body: requestedBody,
    }),
    queryFn:
      account && requestedBody
        ? ({ signal }) =>
            fetchOrderPreview({
              gatewayUri: account.gateway.uri,
              server: account.server,
              accountId: account.id,
              body: requestedBody,
              getAccessToken: account.getAccessToken,
              signal,
            })
        : skipToken,
    retry: retryUpTo(1),
  });
  return { ...query, isDebouncing };
}

type PreviewInput = Omit<OrderPreviewFields, 'amount' | 'side'> & { value?: number; selectedSide?: Side };

/** The margin that the order in the ticket needs. */
export function useOrderPreview({ value, selectedSide, ...fields }: PreviewInput) {
  const isReady = isOrderPreviewInputReady({ ...fields, value, selectedSide });
  // An expiry counts from the moment in which the order is built, so it must not be built again for each price.
  const input = JSON.stringify({ ...fields, amount: value, side: selectedSide });
  const body = useMemo(
    () => (isReady ? buildOrderPreviewRequestBody(JSON.parse(input) as OrderPreviewFields) : undefined),
    [isReady, input],
  );
  const { data, isError, isFetching, isDebouncing } = useOrderPreviewQuery({ body });
  const hasFailed = isReady && !isDebouncing && isError;
  return {
    marginRequired: isReady && !isDebouncing && !hasFailed ? data?.data.marginRequired : undefined,
    isPending: isReady && (isDebouncing || (isFetching && !data && !isError)),
    isError: hasFailed,
  };
}
