import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GridBasis } from '~/design-system';
import { type TradeDirection } from '../../data/enumerations/trading';
import { PressableCard } from '../summary-card/PressableCard';
import { type DisplayQuantity } from '../summary-card/formatQuantityWithUnit';
import { tradeSummaryStyles } from '../summary-card/tradeSummaryStyles';
import { DistanceRow } from './DistanceRow';
import { StopLossRow, StopLossRowEmpty, TakeProfitRow, TakeProfitRowEmpty } from './levelRows';
import { useLocalizedTradeSummaryData } from './localizeTradeSummary';
import { NetPLRow } from './NetPLRow';
import { TradeSummaryHeader, TradeSummaryInstrumentHeader } from './TradeSummaryHeader';
import { TrailingStopRow } from './TrailingStopRow';

export type TradeSummaryProps = {
  /** Instrument ID. The instrument's price stream must include currency conversions and daily changes. */
  symbol: string;
  instrumentName?: string;
  instrumentIcons?: readonly string[];
  direction: TradeDirection;
  quantity: DisplayQuantity;
  /** Opening price of a trade, or the order price. */
  openPrice?: number;
  /** Number of decimal places for prices. */
  precision?: number;
  minTradeSize?: number;
  pipLocation?: number;
  contractSize?: number;
  profitCurrency?: string;
  /** Whether the gateway no longer returns the instrument. Its lot and pip sizes are then unknown. */
  isUnlisted?: boolean;
  /** 0, null or undefined if there is no stop loss. */
  stopLossPrice?: number | null;
  takeProfitPrice?: number | null;
  trailingStopPrice?: number;
  /** Fallback for the take profit distance if it can't be calculated. */
  profitLossPips?: number;
  swap?: number;
  /** Whether the stop loss is guaranteed. */
  isGSLO?: boolean;
  isMarketClosed?: boolean;
  /** Whether older trades in the instrument must be closed before this one. */
  isFifoRestricted?: boolean;
  /** Whether the card represents an order or is part of an `OpenPositionsCard`. */
  isOrderTicket?: boolean;
  hideInstrumentHeader?: boolean;
  hideTrailingStopPrice?: boolean;
  renderCheckbox?: () => ReactNode;
  onTradePress?: () => void;
  /** Whether the trade's actions are visible below the card. */
  isExpanded?: boolean;
  testID?: string;
};

/** Card for an open trade or pending order. Updates with the market price. */
export function TradeSummary({
  symbol,
  instrumentName,
  instrumentIcons,
  direction,
  quantity,
  openPrice,
  precision,
  minTradeSize,
  pipLocation,
  contractSize,
  profitCurrency,
  isUnlisted,
  stopLossPrice,
  takeProfitPrice,
  trailingStopPrice,
  profitLossPips,
  swap,
  isGSLO = false,
  isMarketClosed = false,
  isFifoRestricted = false,
  isOrderTicket = false,
  hideInstrumentHeader = false,
  hideTrailingStopPrice = false,
  renderCheckbox,
  onTradePress,
  isExpanded,
  testID,
}: TradeSummaryProps) {
  const { trailingStopPriceT } = useLocalizedTradeSummaryData({ trailingStopPrice, precision });
  const market = { symbol, direction, openPrice, pipLocation };
  const level = { ...market, precision, isOrderTicket };
  const header = { ...level, quantity, minTradeSize, checkbox: renderCheckbox?.() };
  return (
    <PressableCard onPress={onTradePress} isExpanded={isExpanded} testID={testID}>
      {hideInstrumentHeader ? (
        <TradeSummaryHeader {...header} />
      ) : (
        <TradeSummaryInstrumentHeader
          {...header}
          instrumentName={instrumentName}
          instrumentIcons={instrumentIcons}
          isMarketClosed={isMarketClosed}
          isClosedOrFifo={isMarketClosed || isFifoRestricted}
        />
      )}
      <View style={[tradeSummaryStyles.slTpRow, styles.columns]}>
        {stopLossPrice ? (
          <StopLossRow {...level} stopLossPrice={stopLossPrice} isGSLO={isGSLO} />
        ) : (
          <StopLossRowEmpty symbol={symbol} isGSLO={isGSLO} />
        )}
        {takeProfitPrice ? (
          <TakeProfitRow {...level} takeProfitPrice={takeProfitPrice} profitLossPips={profitLossPips} />
        ) : (
          <TakeProfitRowEmpty symbol={symbol} />
        )}
        {isOrderTicket && !hideInstrumentHeader ? (
          <DistanceRow {...market} isUnlisted={isUnlisted} />
        ) : (
          <NetPLRow
            {...market}
            quantity={quantity}
            contractSize={contractSize}
            profitCurrency={profitCurrency}
            isUnlisted={isUnlisted}
            swap={swap}
          />
        )}
      </View>
      {!hideTrailingStopPrice && <TrailingStopRow trailingStopPriceT={trailingStopPriceT} />}
    </PressableCard>
  );
}

const styles = StyleSheet.create({ columns: { marginTop: 1.5 * GridBasis, columnGap: GridBasis / 2 } });
