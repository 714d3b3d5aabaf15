import { type Cancel, runAfter } from '~/platform/clock';
import { getRefetchDelay } from '~/platform/retries';
import { type TransferQuote } from './useTransfer';

/** What is to be converted: an amount in the currency of the source. */
export type ConversionRequest = { source: number; destination: number; currency: string; amount: string };

/** The quote is always that of the wish. */
export type QuoteSnapshot = { wish?: ConversionRequest; quote?: TransferQuote; asking: boolean; failed: boolean };

export type QuotePoller = ReturnType<typeof createQuotePoller>;

export const isSameConversionRequest = (one: ConversionRequest | undefined, other: ConversionRequest | undefined) =>
  one?.source === other?.source &&
  one?.destination === other?.destination &&
  one?.currency === other?.currency &&
  one?.amount === other?.amount;

/**
 * Keeps a fresh quote for what the user wants to convert: asks at once for a new wish, and again a while after each
 * answer. An answer to an earlier question counts for nothing.
 */
export function createQuotePoller(ask: (wish: ConversionRequest) => Promise<TransferQuote>, intervalMs: number) {
  const listeners = new Set<() => void>();
  let snapshot: QuoteSnapshot = { asking: false, failed: false };
  let isPaused = false;
  let question = 0;
  let cancel: Cancel | undefined;

  const change = (next: Partial<QuoteSnapshot>) => {
    snapshot = { ...snapshot, ...next };
    listeners.forEach((listener) => listener());
  };
  const drop = () => {
    question += 1;
    cancel?.();
  };

  function renew() {
    drop();
    const { wish } = snapshot;
    if (!wish || isPaused) return change({ asking: false });
    const own = question;
    const answer = (result: Partial<QuoteSnapshot>, pause = intervalMs) => {
      if (own !== question) return;
      cancel = runAfter(pause, renew);
      change({ ...result, asking: false });
    };
    change({ asking: true });
    ask(wish).then(
      (quote) => answer({ quote, failed: false }),
      (error: unknown) => answer({ quote: undefined, failed: true }, getRefetchDelay(error, intervalMs)),
    );
    return undefined;
  }

  return {
    want: (wish?: ConversionRequest) => {
      if (isSameConversionRequest(wish, snapshot.wish)) return;
      snapshot = { wish, asking: false, failed: false };
      renew();
    },
    /** The quote stays as it is. */
    pause: () => {
      isPaused = true;
      renew();
    },
    resume: () => {
      if (!isPaused) return;
      isPaused = false;
      renew();
    },
    /** Forgets the wish; nothing is asked until there is another. */
    stop: () => {
      snapshot = { asking: false, failed: false };
      drop();
    },
    subscribe: (listener: () => void) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    snapshot: () => snapshot,
  };
}
