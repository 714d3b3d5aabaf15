/*
 * Stacks the instrument row on top of a line with the daily change, or with a message while the
 * market is closed. The props of the row are collected with a rest parameter and passed on
 * unchanged, so a new prop of `InstrumentRowBlock` needs no change here.
 */
import { StyleSheet, View } from 'react-native';
import { Box, PriceMovement } from '~/design-system';
import { InstrumentRowBlock, type InstrumentRowBlockProps } from './InstrumentRowBlock';
import { MarketClosedMessage } from './MarketClosedMessage';
import { VintageDailyChange } from './VintageDailyChange';

export interface OrderHeaderProps extends InstrumentRowBlockProps {
  /** Instrument ID. Determines whether the daily change is in pips or points. */
  symbol: string;
  /**
   * Ignored while `isTradeable` is false, like the other daily values.
   */
  dailyPercentChange?: number;
  dailyPipsChange?: number;
  dailyPipsDirection?: PriceMovement;
  testID?: string;
}

/** Header for screens about a single instrument. */
export function OrderHeader({
  symbol,
  dailyPercentChange,
  dailyPipsChange,
  dailyPipsDirection = PriceMovement.None,
  testID,
  ...row
}: OrderHeaderProps) {
  // `isTradeable` stays in `row`, because both the row and the choice below depend on it.
  return (
    <View testID={testID} style={styles.header}>
      <InstrumentRowBlock {...row} />
      <Box margin={[1, 2]}>
        {row.isTradeable ? (
          <VintageDailyChange
            symbol={symbol}
            pips={dailyPipsChange}
            percent={dailyPercentChange}
            priceMovement={dailyPipsDirection}
          />
        ) : (
          <MarketClosedMessage testID={testID && `${testID}_marketHalted`} />
        )}
      </Box>
    </View>
  );
}

const styles = StyleSheet.create({ header: { width: '100%', alignItems: 'center' } });
