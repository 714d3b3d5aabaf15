import { StyleSheet, View } from 'react-native';
import { GridBasis, Text, TextSize, TextVariant, TextWeight } from '~/design-system';
import { TradingHaltedIcon } from '../instrument/TradingHaltedIcon';
import { InstrumentNameIcon } from '../instrument/InstrumentNameIcon';
import { liveDailyMovement } from '../price-parts/livePriceValues';

type Props = {
  instrumentName: string;
  symbol: string;
  isMarketClosed?: boolean;
  /** Closed, or not to be closed before an older trade. */
  isClosedOrFifo?: boolean;
};

/** The name with today's movement of the price, or with the reason why nothing can be done at present. */
export function TradeSummaryInstrumentIcon({
  instrumentName,
  symbol,
  isMarketClosed = false,
  isClosedOrFifo = false,
}: Props) {
  return (
    <View style={styles.line}>
      <Text
        size={TextSize.size15}
        weight={TextWeight.Bold}
        variant={isClosedOrFifo ? TextVariant.Secondary : TextVariant.Primary}
        numberOfLines={1}
        style={styles.name}
      >
        {instrumentName}
      </Text>
      {isClosedOrFifo ? (
        <View style={styles.status}>
          <TradingHaltedIcon isMarketClosed={isMarketClosed} />
        </View>
      ) : (
        <InstrumentNameIcon priceMovement={liveDailyMovement(symbol)} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center' },
  // It is higher than the name and shall not make the card grow.
  status: { marginLeft: GridBasis, marginVertical: -GridBasis / 2 },
  name: { flexShrink: 1 },
});
