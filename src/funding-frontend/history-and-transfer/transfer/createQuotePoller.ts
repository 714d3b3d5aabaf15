import { type Cancel, runAfter } from '~/platform/clock';
import { getRefetchDelay } from '~/platform/retries';
import { type TransferQuote } from './useTransfer';

/** Requested conversion. The amount is in the source account's currency. */
export type ConversionRequest = { source: number; destination: number; currency: string; amount: string };

/** `quote` always belongs to `request`. */
export type QuoteSnapshot = { request?: ConversionRequest; quote?: TransferQuote; isLoading: boolean; failed: boolean };

export type QuotePoller = ReturnType<typeof createQuotePoller>;

export const isSameConversionRequest = (a: ConversionRequest | undefined, b: ConversionRequest | undefined) =>
  a?.source === b?.source &&
  a?.destination === b?.destination &&
  a?.currency === b?.currency &&
  a?.amount === b?.amount;

/**
 * Keeps the quote for the current request up to date. Fetches a quote immediately when the request changes, and again
 * `intervalMs` after each response. If a busy server requests a longer delay, waits longer. Ignores stale responses.
 */
export function createQuotePoller(
  fetchQuote: (request: ConversionRequest) => Promise<TransferQuote>,
  intervalMs: number,
) {
  const listeners = new Set<() => void>();
  let snapshot: QuoteSnapshot = { isLoading: false, failed: false };
  let isPaused = false;
  let latestRequestId = 0;
  let cancel: Cancel | undefined;

  const updateSnapshot = (next: Partial<QuoteSnapshot>) => {
    snapshot = { ...snapshot, ...next };
    listeners.forEach((listener) => listener());
  };
  const cancelCurrentRequest = () => {
    latestRequestId += 1;
    cancel?.();
  };

  function refresh() {
    cancelCurrentRequest();
    const { request } = snapshot;
    if (!request || isPaused) return updateSnapshot({ isLoading: false });
    const requestId = latestRequestId;
    const handleResult = (result: Partial<QuoteSnapshot>, delay = intervalMs) => {
      if (requestId !== latestRequestId) return;
      cancel = runAfter(delay, refresh);
      updateSnapshot({ ...result, isLoading: false });
    };
    updateSnapshot({ isLoading: true });
    fetchQuote(request).then(
      (quote) => handleResult({ quote, failed: false }),
      (error: unknown) => handleResult({ quote: undefined, failed: true }, getRefetchDelay(error, intervalMs)),
    );
    return undefined;
  }

  return {
    setRequest: (request?: ConversionRequest) => {
      if (isSameConversionRequest(request, snapshot.request)) return;
      snapshot = { request, isLoading: false, failed: false };
      refresh();
    },
    /** Pauses refreshing, but keeps the current quote. */
    pause: () => {
      isPaused = true;
      refresh();
    },
    resume: () => {
      if (!isPaused) return;
      isPaused = false;
      refresh();
    },
    /** Clears the request and stops fetching until a new one is set. */
    stop: () => {
      snapshot = { isLoading: false, failed: false };
      cancelCurrentRequest();
    },
    subscribe: (listener: () => void) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    snapshot: () => snapshot,
  };
}
