import { StyleSheet, View } from 'react-native';
import { GridBasis, Icon, IconName, IconSize, type PriceMovement, useTheme } from '~/design-system';
import { type Live } from '../../screen-kit/live/Figure';
import { flat, stacked } from '../../screen-kit/live/flat';
import { LiveArrow } from '../../screen-kit/live/LiveArrow';
import { HaltIcon } from './HaltIcon';

export interface InstrumentNameIconProps {
  priceMovement?: Live<PriceMovement>;
  marketHalted?: boolean;
  hasError?: boolean;
}

/** Beside an instrument's name: where its price went last, or why it stands still. */
export function InstrumentNameIcon({ priceMovement, marketHalted, hasError }: InstrumentNameIconProps) {
  const { colors } = useTheme();
  const size = IconSize.Small;
  if (!hasError && !marketHalted && priceMovement === undefined) return null;
  return (
    <View style={styles.place}>
      {hasError ? (
        <Icon name={IconName.Error} size={size} color={colors.interactiveAlert} />
      ) : marketHalted ? (
        <HaltIcon isMarketClosed size={size} />
      ) : (
        <LiveArrow movement={priceMovement} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { width: IconSize.Small, height: IconSize.Small, flexShrink: 0, marginLeft: GridBasis, ...flat, ...stacked },
});
