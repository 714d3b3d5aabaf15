import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '../../foundations/locale/useLocale';
import { type ColorRole } from '../../foundations/theme/palettes';
import { useTheme } from '../../foundations/theme/useTheme';
import { AnimatedBar } from './AnimatedBar';
import { Margin } from './enumerations';
import { type MarginBarSegments, type MarginSegment } from './getMarginBarSegments';

export interface MarginTrackProps {
  segments: MarginBarSegments;
  /** Colour for the used margin until the bar warns of a closeout. */
  usedFill?: ColorRole;
  /** Colour for the free margin. The default is visible on the page, but not on a light card. */
  trackFill?: ColorRole;
}

/** Progress bar with the used margin, followed by the margin that an order would add. */
export function MarginTrack({
  segments,
  usedFill = 'fontDisabled',
  trackFill = 'backgroundTertiary',
}: MarginTrackProps) {
  const { colors } = useTheme();
  const { lang } = useLocale();
  const [width, setWidth] = useState(0);
  const fills: Record<Margin, ColorRole> = {
    [Margin.Used]: usedFill,
    [Margin.Required]: 'borderTertiary',
    [Margin.Closeout]: 'backgroundAlertSupport',
    [Margin.NotEnoughMargin]: 'backgroundErrorSupport',
  };
  const renderSegment = ({ type, percentage }: MarginSegment, lastItem: boolean) => (
    <AnimatedBar
      testID={`margin-${type}`}
      delay={100}
      percentage={percentage}
      color={colors[fills[type]]}
      barHeight={4}
      lastItem={lastItem}
      width={width}
    />
  );
  return (
    <View
      role="progressbar"
      aria-label={lang('margin_closeout_risk')}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.min(Number(segments.percent), 100)}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={[styles.track, { backgroundColor: colors[trackFill] }]}
    >
      {renderSegment(segments.used, false)}
      {segments.required && renderSegment(segments.required, true)}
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
});
