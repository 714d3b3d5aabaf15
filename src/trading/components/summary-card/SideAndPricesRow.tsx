/*
 * Renders a card row with the side, the open price and the current market price. The arrow, the
 * current price and the direction icon form a group, so they wrap to the next line together.
 */
import { StyleSheet, View } from 'react-native';
import { GridBasis, Icon, IconName, IconSize, PriceMovement, type Side, useTheme } from '~/design-system';
import { CardText } from './cardParts';
import { SideBadge } from './SideBadge';

type Props = {
  side?: Side;
  /** Text between the side and the open price, such as the order type. */
  label?: string;
  /**
   * Shown after the "@". With the label "STOP" and the price "200.00", the text is "STOP @
   * 200.00", and without a price it is "STOP @ -".
   */
  openPriceT?: string;
  currentPriceT?: string;
  currentPriceMovement?: PriceMovement;
};

export function SideAndPricesRow({ side, label, openPriceT = '-', currentPriceT, currentPriceMovement }: Props) {
  const { colors } = useTheme();
  // Without a current price, the direction is hidden even if a movement is given.
  const isMoving = currentPriceT && currentPriceMovement && currentPriceMovement !== PriceMovement.None;
  const isUp = currentPriceMovement === PriceMovement.Up;
  return (
    <View style={styles.line}>
      <View style={styles.badge}>
        <SideBadge side={side} />
      </View>
      <CardText>{`${label ? `${label} ` : ''}@ ${openPriceT}`}</CardText>
      <View style={styles.market}>
        <Icon name={IconName.RightArrowPrice} size={IconSize.Small} color={colors.fontPrimary} />
        <CardText>{currentPriceT || '-'}</CardText>
        {isMoving && (
          <Icon
            name={isUp ? IconName.PriceUp : IconName.PriceDown}
            size={IconSize.Small}
            color={isUp ? colors.colorTrue : colors.backgroundError}
          />
        )}
      </View>
    </View>
  );
}

/**
 * The badge's margin adds to the column gap, so the space after the badge is one full grid unit,
 * twice the gap before the market group.
 */
const styles = StyleSheet.create({
  badge: { marginRight: GridBasis / 2 },
  line: { flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: GridBasis / 2 },
  market: { flexDirection: 'row', alignItems: 'center', gap: GridBasis / 2 },
});
