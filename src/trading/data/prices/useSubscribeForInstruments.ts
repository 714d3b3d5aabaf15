import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { afterPaint } from '~/platform/afterPaint';
import { useIsAppInForeground } from '~/platform/appState';
import { useDebounce } from '../common/useDebounce';
import { type PriceFlags, type PriceSubscriptionKey, subscriptionStore$ } from './subscriptionStore';

/** Delay in milliseconds that keeps fast scrolling from restarting the stream for every row. */
const SCROLL_DEBOUNCE_MS = 250;

/**
 * Streams the prices of the given instruments while the calling screen is focused. After that, they are still streamed
 * until another screen requests its own.
 */
export function useSubscribeForInstruments(ids: readonly string[], flags: PriceFlags, key: PriceSubscriptionKey) {
  const isInForeground = useIsAppInForeground();
  const joinedIds = [...new Set(ids)].join();
  const debouncedIds = useDebounce(joinedIds, SCROLL_DEBOUNCE_MS);
  // Use the first instruments of a screen immediately, because there are no prices yet that a change could interrupt.
  const instruments = debouncedIds || joinedIds;
  const { includeDepth, includeHomeConversions, includeLastPrice, includeDailyChanges } = flags;

  // Unlike `useIsFocused`, this doesn't re-render the screen when it gets the focus. The callback has to be stable.
  useFocusEffect(
    useCallback(() => {
      if (!isInForeground) return undefined;
      const subscription = {
        instruments: instruments ? instruments.split(',') : [],
        includeDepth,
        includeHomeConversions,
        includeLastPrice,
        includeDailyChanges,
      };
      return afterPaint(() =>
        subscriptionStore$.setState(({ subscriptions }) => ({
          selectedKey: key,
          subscriptions: { ...subscriptions, [key]: subscription },
        })),
      );
    }, [isInForeground, instruments, includeDepth, includeHomeConversions, includeLastPrice, includeDailyChanges, key]),
  );
}
