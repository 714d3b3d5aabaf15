import { StyleSheet, View } from 'react-native';
import { GridBasis, Text, TextSize, TextVariant, TextWeight } from '~/design-system';
import { TradingHaltedIcon } from '../instrument/TradingHaltedIcon';
import { InstrumentNameIcon } from '../instrument/InstrumentNameIcon';
import { createLiveDailyMovement } from '../price-parts/livePriceValues';

type Props = {
  instrumentName: string;
  symbol: string;
  isMarketClosed?: boolean;
  /** Whether the market is closed or an older trade must be closed before this one. */
  isClosedOrFifo?: boolean;
};

/** Instrument name with the direction of its daily change, or the reason why it can't be traded. */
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
        <InstrumentNameIcon priceMovement={createLiveDailyMovement(symbol)} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center' },
  // The icon is taller than the name. The negative margin keeps it from stretching the card.
  status: { marginLeft: GridBasis, marginVertical: -GridBasis / 2 },
  name: { flexShrink: 1 },
});
