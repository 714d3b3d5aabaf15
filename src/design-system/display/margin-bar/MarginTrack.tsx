import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useLocale } from '../../foundations/locale/useLocale';
import { type ColorRole } from '../../foundations/theme/palettes';
import { useTheme } from '../../foundations/theme/useTheme';
import { Margin } from './enumerations';
import { type MarginSegment, type MarginShares } from './marginShares';

export interface MarginTrackProps {
  shares: MarginShares;
  /** The colour of used margin as long as there is enough. */
  usedFill?: ColorRole;
  /** The colour of free margin; by default one that shows on the page, but not on a light card. */
  trackFill?: ColorRole;
}

/** The bar itself: used margin, and behind it what an order would add. */
export function MarginTrack({ shares, usedFill = 'fontDisabled', trackFill = 'backgroundTertiary' }: MarginTrackProps) {
  const { colors } = useTheme();
  const { lang } = useLocale();
  const [width, setWidth] = useState(0);
  const fills: Record<Margin, ColorRole> = {
    [Margin.Used]: usedFill,
    [Margin.Required]: 'borderTertiary',
    [Margin.Closeout]: 'backgroundAlertSupport',
    [Margin.NotEnoughMargin]: 'backgroundErrorSupport',
  };
  const segment = ({ type, percentage }: MarginSegment, corners: object) => (
    <Animated.View
      testID={`margin-${type}`}
      style={[
        styles.segment,
        corners,
        { width: (width * Math.min(percentage, 100)) / 100, backgroundColor: colors[fills[type]] },
      ]}
    />
  );
  return (
    <View
      role="progressbar"
      aria-label={lang('margin_closeout_risk')}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.min(Number(shares.percent), 100)}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={[styles.track, { backgroundColor: colors[trackFill] }]}
    >
      {segment(shares.used, styles.first)}
      {shares.required && segment(shares.required, styles.last)}
    </View>
  );
}

const styles = StyleSheet.create({
  track: {
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    height: 6,
    borderRadius: 8,
    paddingRight: 2,
    overflow: 'hidden',
  },
  segment: {
    height: 4,
    transitionProperty: 'width',
    transitionDuration: 300,
    transitionDelay: 100,
    transitionTimingFunction: 'linear',
  } as object,
  first: { borderTopLeftRadius: 4, borderBottomLeftRadius: 4 },
  last: { borderTopRightRadius: 4, borderBottomRightRadius: 4 },
});
