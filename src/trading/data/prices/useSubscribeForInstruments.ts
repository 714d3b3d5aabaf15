import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { afterPaint } from '~/platform/afterPaint';
import { useIsAppInForeground } from '~/platform/appState';
import { useDebounce } from '../common/useDebounce';
import { type PriceFlags, type PriceSubscriptionKey, subscriptionStore$ } from './subscriptionStore';

/** Debounce delay in milliseconds. Prevents fast scrolling from restarting the stream for every row. */
const SCROLL_DEBOUNCE_MS = 250;

/**
 * Streams prices for the given instruments while the calling screen is focused, and afterwards until another screen
 * requests its own.
 */
export function useSubscribeForInstruments(ids: readonly string[], flags: PriceFlags, key: PriceSubscriptionKey) {
  const isInForeground = useIsAppInForeground();
  const joinedIds = [...new Set(ids)].join();
  const debouncedIds = useDebounce(joinedIds, SCROLL_DEBOUNCE_MS);
  // Don't debounce the screen's first instruments, because the screen isn't receiving any prices yet.
  const instruments = debouncedIds || joinedIds;
  const { includeDepth, includeHomeConversions, includeLastPrice, includeDailyChanges } = flags;

  // Unlike `useIsFocused`, this doesn't re-render the screen on focus. The callback must be memoised.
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
