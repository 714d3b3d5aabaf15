/*
 * Works out the market's status from the opening hours and the server's time on each render, and
 * uses a timer to render again at the next change.
 */
import { useEffect, useReducer } from 'react';
import { StyleSheet, View } from 'react-native';
import { getNextOpenOrCloseTime, isMarketOpenAt, type OpeningHours } from '~/design-system';
import { Text, TextSize, TextTransform, TextVariant, TextWeight, useLocale, useTheme } from '~/design-system/older';
import { getServerTime, runAfter } from '~/platform/clock';

/** Badge that shows whether the market is open. Updates automatically when the market opens or closes. */
export function MarketStatusBadge({ hours }: { hours: OpeningHours }) {
  const { colors } = useTheme();
  const { lang } = useLocale();
  // The count is never displayed. Increasing it renders the badge again and, as a dependency of
  // the effect, schedules the timer for the following change.
  const [updateCount, updateStatus] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    // Without a next change, no timer is started. Otherwise React uses the result of `runAfter` as
    // the cleanup when `hours` changes or the badge unmounts.
    const next = getNextOpenOrCloseTime(hours, getServerTime());
    return next === undefined ? undefined : runAfter(next - getServerTime(), updateStatus);
  }, [hours, updateCount]);
  const isOpen = isMarketOpenAt(hours, getServerTime());
  return (
    <View style={[styles.pill, { backgroundColor: colors.borderSecondary }]}>
      <Text
        size={TextSize.size10}
        weight={TextWeight.Bold}
        transform={TextTransform.Uppercase}
        variant={isOpen ? TextVariant.Success : TextVariant.Secondary}
      >
        {lang(isOpen ? 'open' : 'closed')}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ pill: { paddingVertical: 4, paddingHorizontal: 10, borderRadius: 12 } });
