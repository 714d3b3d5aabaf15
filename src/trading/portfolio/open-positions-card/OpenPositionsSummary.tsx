/*
 * Renders the pressable header of a card, with the instrument's name, its live profit and an
 * indicator of the expanded state. A single total is derived from the live price, and the amount,
 * its color and the movement icon are all derived from that total, so they can't disagree. The
 * expanded state belongs to the parent: a press is only reported, and the result comes back as a
 * prop.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import {
  DEFAULT_CURRENCY_DECIMALS,
  GridBasis,
  PriceMovement,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
  useLocale,
  useTheme,
} from '~/design-system';
import { createLiveInstrumentPrice } from '../../components/trade-summary/tradeCalculations';
import { calculateOpenPositionsProfitLoss } from '../../data/calculations/positionProfit';
import { type PortfolioTradeRow } from '../../data/portfolio/records';
import { InstrumentIcon } from '../../components/instrument/InstrumentIcon';
import { InstrumentNameIcon } from '../../components/instrument/InstrumentNameIcon';
import { useIsNarrowScreen } from '../../screen-kit/device/useIsNarrowScreen';
import { derive } from '../../screen-kit/live/LiveValue';
import { LiveText } from '../../screen-kit/live/LiveText';
import { type OpenPositionsInstrument } from './OpenPositionsInstrument';
import { CollapseIndicator, StackedCountBadge } from './expandIndicators';

type Props = {
  name: string;
  /** Currency of the account. */
  currency: string;
  /**
   * Feeds both the total and the count on the badge, so the two describe the same trades.
   */
  openPositions: PortfolioTradeRow[];
  instrumentDetails: OpenPositionsInstrument;
  isExpanded: boolean;
  onToggleExpand: () => void;
};

/**
 * Zero counts as a gain: 0 gives Up, -0.01 gives Down, and None is kept for a total that isn't
 * known yet. The text color splits at the same points, so change both together.
 */
const getProfitMovement = (total: number | undefined) => {
  if (total === undefined) return PriceMovement.None;
  return total < 0 ? PriceMovement.Down : PriceMovement.Up;
};

/** Shows the total profit that an instrument's trades would make if they were closed now. */
export function OpenPositionsSummary({
  name,
  currency,
  openPositions,
  instrumentDetails,
  isExpanded,
  onToggleExpand,
}: Props) {
  const { num } = useLocale();
  const isNarrow = useIsNarrowScreen();
  const { fontError, fontSuccess, fontSecondary } = useTheme().colors;
  const { id, icons = [], isUnlisted } = instrumentDetails;
  // An unlisted instrument may consist of nothing but an id and a name, so the calculation gets no
  // instrument rather than an incomplete one.
  const instrument = isUnlisted ? undefined : instrumentDetails;
  // The price is the only live input. The trades, instrument and currency are the ones captured by
  // this render.
  const total = derive(
    [createLiveInstrumentPrice(id)],
    (price) => calculateOpenPositionsProfitLoss(openPositions, price, instrument, currency).totalProfitLoss,
  );
  // The dash stands in for an empty result, so that the currency isn't left without a value before
  // it.
  const text = derive([total], (profit) => num(profit, DEFAULT_CURRENCY_DECIMALS, true) || '-');
  // The check for undefined has to come first: undefined < 0 is false, so an unknown total would
  // otherwise get the success color.
  const color = derive([total], (profit) =>
    profit === undefined ? fontSecondary : profit < 0 ? fontError : fontSuccess,
  );
  return (
    <Pressable
      role="button"
      aria-expanded={isExpanded}
      onPress={onToggleExpand}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View style={styles.start}>
        {!isNarrow && <InstrumentIcon icons={icons} symbol={id} />}
        <Text
          size={TextSize.size15}
          weight={TextWeight.SemiBold}
          numberOfLines={1}
          style={[styles.name, !isNarrow && styles.besideIcon]}
        >
          {name}
        </Text>
        <InstrumentNameIcon priceMovement={derive([total], getProfitMovement)} />
      </View>
      <View style={styles.end}>
        <Text size={TextSize.size13}>
          <LiveText text={text} color={color} size={TextSize.size13} weight={TextWeight.Bold} />
          <Text size={TextSize.size13} variant={TextVariant.Secondary}>
            {` ${currency}`}
          </Text>
        </Text>
        {isExpanded ? <CollapseIndicator /> : <StackedCountBadge count={openPositions.length} />}
      </View>
    </Pressable>
  );
}

/**
 * The start of the row may shrink and the end may not, so a long name is cut off before the amount
 * is.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 9 * GridBasis,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: GridBasis,
    paddingHorizontal: 2 * GridBasis,
  },
  pressed: { opacity: 0.7 },
  start: { flexShrink: 1, flexDirection: 'row', alignItems: 'center' },
  name: { flexShrink: 1 },
  besideIcon: { marginLeft: 1.5 * GridBasis },
  end: { flexShrink: 0, flexDirection: 'row', alignItems: 'center', gap: 2 * GridBasis },
});
