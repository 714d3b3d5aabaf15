/*
 * Shows one small status icon beside an instrument's name. An error takes precedence over a closed
 * market, and a closed market over the price arrow.
 */
import { StyleSheet, View } from 'react-native';
import { GridBasis, Icon, IconName, IconSize, type PriceMovement, useTheme } from '~/design-system';
import { type MaybeLive } from '../../screen-kit/live/LiveValue';
import { displayBlock, staticPosition } from '../../screen-kit/live/webStyles';
import { LivePriceArrow } from '../../screen-kit/live/LivePriceArrow';
import { TradingHaltedIcon } from './TradingHaltedIcon';

export interface InstrumentNameIconProps {
  /**
   * A live value counts as present whatever movement it currently holds, so the space for the
   * arrow stays reserved between price changes.
   */
  priceMovement?: MaybeLive<PriceMovement>;
  marketHalted?: boolean;
  hasError?: boolean;
}

/** Up or down arrow, or an icon for an error or a closed market. */
export function InstrumentNameIcon({ priceMovement, marketHalted, hasError }: InstrumentNameIconProps) {
  const { colors } = useTheme();
  const size = IconSize.Small;
  // Returns early so that no empty box with a margin takes space from the name. It also guarantees
  // that the arrow branch has a defined movement.
  if (!hasError && !marketHalted && priceMovement === undefined) return null;
  return (
    <View style={styles.icon}>
      {hasError ? (
        <Icon name={IconName.Error} size={size} color={colors.interactiveAlert} />
      ) : marketHalted ? (
        <TradingHaltedIcon isMarketClosed size={size} />
      ) : (
        <LivePriceArrow movement={priceMovement} />
      )}
    </View>
  );
}

/**
 * The fixed size and `flexShrink: 0` make a long name give way instead of the icon.
 */
const styles = StyleSheet.create({
  icon: {
    width: IconSize.Small,
    height: IconSize.Small,
    flexShrink: 0,
    marginLeft: GridBasis,
    ...staticPosition,
    ...displayBlock,
  },
});
