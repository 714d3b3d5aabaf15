import { StyleSheet, View } from 'react-native';
import { GridBasis, Icon, IconName, IconSize, PriceMovement, useTheme } from '~/design-system';
import { derive, type Live } from '../live/Figure';
import { anchor } from '../live/flat';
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
  if (!hasError && !marketHalted && priceMovement === undefined) return null;
  return (
    <View style={[styles.place, anchor]}>
      {hasError ? (
        <Icon name={IconName.Error} size={size} color={colors.backgroundAlert} />
      ) : marketHalted ? (
        <Icon name={IconName.Halted} size={size} color={colors.fontSecondary} />
      ) : (
        // Both are there and one is seen: a tick changes no more than that. A steady price keeps their place.
        <>
          <LiveView hidden={derive([priceMovement], isNotUp)} style={styles.mark}>
            <Icon name={IconName.UpRightArrow} size={size} color={colors.colorTrue} />
          </LiveView>
          <LiveView hidden={derive([priceMovement], isNotDown)} style={styles.mark}>
            <Icon name={IconName.DownRightArrow} size={size} color={colors.fontError} />
          </LiveView>
        </>
      )}
    </View>
  );
}

const isNotUp = (movement?: PriceMovement) => movement !== PriceMovement.Up;
const isNotDown = (movement?: PriceMovement) => movement !== PriceMovement.Down;

const styles = StyleSheet.create({
  place: { width: 24, height: IconSize.Small, flexShrink: 0, paddingLeft: GridBasis / 2 },
  mark: { position: 'absolute', width: IconSize.Small, height: IconSize.Small },
});
