/*
 * Shows at most one small icon: an error comes before a halted market, and a halted market before
 * the price arrow. The arrow follows a live value, which slides a strip of two arrows behind a
 * window that is one icon wide.
 */
import { StyleSheet, View } from 'react-native';
import { GridBasis, Icon, IconName, IconSize, PriceMovement, useTheme } from '~/design-system';
import { derive, type Live } from '../live/Figure';
import { clipped } from '../live/flat';
import { LiveView } from '../live/LiveView';

export interface InstrumentNameIconProps {
  priceMovement?: Live<PriceMovement>;
  marketHalted?: boolean;
  hasError?: boolean;
}

/** Beside an instrument's name: where its price went last, or why it stands still. */
export function InstrumentNameIcon({ priceMovement, marketHalted, hasError }: InstrumentNameIconProps) {
  const { colors } = useTheme();
  const size = IconSize.Small;
  // Only a missing live value counts here, not its current movement. The icon's space therefore
  // stays reserved while the price is neither rising nor falling.
  if (!hasError && !marketHalted && priceMovement === undefined) return null;
  return (
    <View style={styles.place}>
      {hasError ? (
        <Icon name={IconName.Error} size={size} color={colors.backgroundAlert} />
      ) : marketHalted ? (
        <Icon name={IconName.Halted} size={size} color={colors.fontSecondary} />
      ) : (
        // Both arrows lie on a strip that slides behind a window: a tick then paints nothing anew.
        <LiveView shift={derive([priceMovement], shiftOf)} style={styles.strip}>
          <Icon name={IconName.UpRightArrow} size={size} color={colors.colorTrue} />
          <Icon name={IconName.DownRightArrow} size={size} color={colors.fontError} />
        </LiveView>
      )}
    </View>
  );
}

/**
 * Shift as a fraction of the strip's width, which is two icons. At 0 the window shows the up
 * arrow, at -0.5 the strip has moved by one icon and shows the down arrow, and at -1 both arrows
 * are outside the window.
 */
const shiftOf = (movement?: PriceMovement) =>
  movement === PriceMovement.Up ? 0 : movement === PriceMovement.Down ? -0.5 : -1;

const styles = StyleSheet.create({
  place: { width: IconSize.Small, height: IconSize.Small, flexShrink: 0, marginLeft: GridBasis, ...clipped },
  strip: { flexDirection: 'row', width: 2 * IconSize.Small },
});
