import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { afterPaint } from '~/platform/afterPaint';
import { useIsAppInForeground } from '~/platform/appState';
import { useDebounce } from '../common/useDebounce';
import { type PriceFlags, type PriceSubscriptionKey, subscriptionStore$ } from './subscriptionStore';

/** A fast scroll shall not move the stream for every row that passes. */
const SCROLL_DEBOUNCE_MS = 250;

/**
 * Has the prices of these instruments streamed while the calling screen is the one in use.
 * Whoever was in use last keeps its prices until another screen asks for its own.
 */
export function useSubscribeForInstruments(ids: readonly string[], flags: PriceFlags, key: PriceSubscriptionKey) {
  const isInForeground = useIsAppInForeground();
  const joinedIds = [...new Set(ids)].join();
  const debouncedIds = useDebounce(joinedIds, SCROLL_DEBOUNCE_MS);
  // The first instruments of a screen needn't wait: nothing is shown yet that could be torn away.
  const instruments = debouncedIds || joinedIds;
  const { includeDepth, includeHomeConversions, includeLastPrice, includeDailyChanges } = flags;

  // Unlike `useIsFocused` this doesn't draw the screen again when the user turns to it. It asks for a callback that stays.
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
