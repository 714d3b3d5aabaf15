/*
 * Connects the transfer form to a poller that keeps its conversion quote up to date. Changes to
 * the request go to the poller, and its snapshots come back through `useSyncExternalStore`. A
 * quote is passed on only if it belongs to the current request.
 */
import { useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react';
import { useAnalytics } from '../../core/analytics/AnalyticsProvider';
import { events } from '../../core/analytics/events';
import { useLogger } from '../../core/logging/useLogger';
import { CURRENCY_CONVERSION_QUOTE_INTERVAL } from '../../core/settings/constants';
import { type ConversionRequest, createQuotePoller, isSameConversionRequest } from './createQuotePoller';
import { useTransfer } from './useTransfer';

/** Returns the quote for the requested conversion, and refreshes it while the form is open. */
export function useConversionQuote(request: ConversionRequest | undefined) {
  const { createTransferQuote } = useTransfer();
  const { track } = useAnalytics();
  const { logError } = useLogger();
  // The state initializer runs once per mounted component, so renders share one poller and its
  // subscription stays stable.
  const [quotes] = useState(() =>
    createQuotePoller(async ({ source, destination, currency, amount }) => {
      try {
        return await createTransferQuote({
          source_account_id: source,
          destination_account_id: destination,
          amount_currency: currency,
          amount,
        });
      } catch (error) {
        logError(events.TRANSFER_QUOTE_ERROR, error);
        // Rethrown so that the poller learns of the failure too.
        throw error;
      }
    }, CURRENCY_CONVERSION_QUOTE_INTERVAL),
  );
  const snapshot = useSyncExternalStore(quotes.subscribe, quotes.snapshot);

  const setRequest = useEffectEvent(() => quotes.setRequest(request));
  // Compares the fields, because `getConversionRequest` builds a new object on each call.
  // Depending on the object itself would restart the request after every render.
  useEffect(() => setRequest(), [request?.source, request?.destination, request?.currency, request?.amount]);
  // `stop` is the cleanup function here, so polling ends when the form is unmounted.
  useEffect(() => quotes.stop, [quotes]);

  const hasFailed = snapshot.failed && !snapshot.isLoading;
  const report = useEffectEvent(() => void track(events.TRANSFER_QUOTE_ERROR));
  useEffect(() => {
    if (hasFailed) report();
  }, [hasFailed]);

  // Right after a change in the form, the latest quote still belongs to the previous request.
  const isCurrent = isSameConversionRequest(request, snapshot.request);
  return {
    quote: (isCurrent && snapshot.quote) || null,
    isLoading: !isCurrent || snapshot.isLoading,
    pause: quotes.pause,
    resume: quotes.resume,
  };
}
