/*
 * Loads the margin for the order in a form once the input has stopped changing. The form hook
 * serializes its fields, builds a body when they are complete and hands it to the query hook. That
 * one holds the body back until it has stayed the same for the delay, and only then lets the query
 * run. Results count only while the input is ready and settled, so a margin never appears next to
 * an order that it doesn't belong to.
 */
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

/** Requests the margin for an order, debounced by `debounceMs` milliseconds. */
export function useOrderPreviewQuery({
  body,
  debounceMs = DEBOUNCE_MS,
}: {
  body?: OrderPreviewRequest;
  debounceMs?: number;
}) {
  const account = useGatewayAccount();
  // Compare orders by content, because a screen may create an equal object on every render.
  const serializedBody = body && JSON.stringify(body);
  // The last body that outlasted the delay, or undefined while none has.
  const [debouncedBody, setDebouncedBody] = useState<string>();
  useEffect(() => {
    if (serializedBody === undefined) return undefined;
    const cancel = runAfter(debounceMs, () => setDebouncedBody(serializedBody));
    // Clearing the settled body matters when the user returns to an earlier value. If 12 has
    // settled and the input goes to 120 and back to 12, the old state would otherwise match at
    // once and skip the delay.
    return () => {
      cancel();
      setDebouncedBody(undefined);
    };
  }, [serializedBody, debounceMs]);

  // Derived during rendering, so it is already true in the render that brings a new body, before
  // the effect has run.
  const isDebouncing = serializedBody !== undefined && debouncedBody !== serializedBody;
  const requestedBody = serializedBody === undefined || isDebouncing ? undefined : body;
  // Without an account or a settled body, `skipToken` keeps the query from running. The signal
  // lets the query library abort a request.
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

/** Returns the margin required for the order in the form. */
export function useOrderPreview({ value, selectedSide, ...fields }: PreviewInput) {
  const isReady = isOrderPreviewInputReady({ ...fields, value, selectedSide });
  // The expiry time depends on when the request is built, so don't rebuild it on every price change.
  const input = JSON.stringify({ ...fields, amount: value, side: selectedSide });
  // Parsing the string again gives the memo a dependency that is compared by content. The `fields`
  // object is new on every render and would defeat it.
  const body = useMemo(
    () => (isReady ? buildOrderPreviewRequestBody(JSON.parse(input) as OrderPreviewFields) : undefined),
    [isReady, input],
  );
  const { data, isError, isFetching, isDebouncing } = useOrderPreviewQuery({ body });
  // An error is reported only for the current, settled order. With data present, a refetch in the
  // background doesn't count as pending.
  const hasFailed = isReady && !isDebouncing && isError;
  return {
    marginRequired: isReady && !isDebouncing && !hasFailed ? data?.data.marginRequired : undefined,
    isPending: isReady && (isDebouncing || (isFetching && !data && !isError)),
    isError: hasFailed,
  };
}
