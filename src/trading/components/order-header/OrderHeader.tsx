import { StyleSheet, View } from 'react-native';
import { Box, PriceMovement } from '~/design-system';
import { InstrumentRowBlock, type InstrumentRowBlockProps } from './InstrumentRowBlock';
import { MarketClosedMessage } from './MarketClosedMessage';
import { VintageDailyChange } from './VintageDailyChange';

export interface OrderHeaderProps extends InstrumentRowBlockProps {
  /** ID of the instrument. Determines whether the change is in pips or points. */
  symbol: string;
  dailyPercentChange?: number;
  dailyPipsChange?: number;
  dailyPipsDirection?: PriceMovement;
  testID?: string;
}

/** Header of a screen for a single instrument. The screen passes in the daily change. */
export function OrderHeader({
  symbol,
  dailyPercentChange,
  dailyPipsChange,
  dailyPipsDirection = PriceMovement.None,
  testID,
  ...row
}: OrderHeaderProps) {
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
