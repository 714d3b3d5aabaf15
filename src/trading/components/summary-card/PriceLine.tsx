/*
 * Renders one line with the side, an optional label, the open price, and the current price with
 * its direction. Prices arrive as formatted text, and the line wraps between any two items if
 * space is short.
 */
import { StyleSheet, View } from 'react-native';
import {
  GridBasis,
  Icon,
  IconName,
  IconSize,
  PriceMovement,
  type Side,
  Text,
  TextSize,
  useTheme,
} from '~/design-system';
import { SideBadge } from './SideBadge';

type Props = {
  side?: Side;
  /** Stands before the "@". */
  label?: string;
  /**
   * Only an omitted open price becomes a dash. An empty string is shown as it is, whereas an empty
   * current price also becomes a dash.
   */
  openPriceT?: string;
  currentPriceT?: string;
  currentPriceMovement?: PriceMovement;
};

/** The side, the price of a trade or order, and where the market is now. */
export function PriceLine({ side, label, openPriceT = '-', currentPriceT, currentPriceMovement }: Props) {
  const { colors } = useTheme();
  // The direction icon needs a current price as well as a movement, so it never stands next to a
  // dash.
  const isMoving = currentPriceT && currentPriceMovement && currentPriceMovement !== PriceMovement.None;
  const isUp = currentPriceMovement === PriceMovement.Up;
  return (
    <View style={styles.line}>
      <SideBadge side={side} />
      <Text size={TextSize.size14}>{`${label ? `${label} ` : ''}@ ${openPriceT}`}</Text>
      <Icon name={IconName.RightArrowPrice} size={IconSize.Small} color={colors.fontPrimary} />
      <Text size={TextSize.size14}>{currentPriceT || '-'}</Text>
      {isMoving && (
        <Icon
          name={isUp ? IconName.PriceUp : IconName.PriceDown}
          size={IconSize.Small}
          color={isUp ? colors.colorTrue : colors.backgroundError}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: GridBasis / 2 },
});
