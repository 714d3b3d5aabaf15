import { StyleSheet, View } from 'react-native';
import { GridBasis, Icon, IconName, IconSize, Text, TextSize, useLocale, useTheme } from '~/design-system';
import { type TradeDirection, TradeDirectionToPembloSide } from '../../data/enumerations/trading';
import { getClosingPrice, getEntryPrice } from '../../data/prices/bestPrices';
import { derive } from '../../screen-kit/live/LiveValue';
import { LiveText } from '../../screen-kit/live/LiveText';
import { type DisplayQuantity, formatQuantityWithUnit } from '../summary-card/formatQuantityWithUnit';
import { SideBadge } from '../summary-card/SideBadge';
import { localizeTradeSummary } from './localizeTradeSummary';
import { createLiveInstrumentPrice } from './tradeCalculations';

type Props = {
  symbol: string;
  direction: TradeDirection;
  quantity: DisplayQuantity;
  openPrice?: number;
  precision?: number;
  minTradeSize?: number;
  /** Whether to show the market price for opening a trade. By default, the price for closing it is shown. */
  isOrderTicket?: boolean;
  hideCurrentPrice?: boolean;
};

export function TradeSideQuantityPriceRow({
  symbol,
  direction,
  quantity,
  openPrice,
  precision,
  minTradeSize,
  isOrderTicket = false,
  hideCurrentPrice = false,
}: Props) {
  const locale = useLocale();
  const { colors } = useTheme();
  const { openPriceT = '-' } = localizeTradeSummary({ openPrice, precision }, locale);
  const label = formatQuantityWithUnit(quantity, { symbol, minTradeSize }, locale);
  const getMarketPrice = isOrderTicket ? getEntryPrice : getClosingPrice;
  const currentPriceT = derive(
    [createLiveInstrumentPrice(symbol)],
    (price) =>
      localizeTradeSummary({ currentPrice: getMarketPrice(direction, price), precision }, locale).currentPriceT ?? '-',
  );
  return (
    <View style={styles.row}>
      <View style={styles.badge}>
        <SideBadge side={TradeDirectionToPembloSide[direction]} />
      </View>
      <Text size={TextSize.size13}>{`${label} @ ${openPriceT}`}</Text>
      {!hideCurrentPrice && (
        <View style={styles.market}>
          <Icon name={IconName.RightArrowPrice} size={IconSize.Small} color={colors.fontPrimary} />
          <LiveText text={currentPriceT} size={TextSize.size13} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: GridBasis / 2 },
  badge: { marginRight: GridBasis / 2 },
  market: { flexDirection: 'row', alignItems: 'center', gap: GridBasis / 2 },
});
