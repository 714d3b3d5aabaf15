import { type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { DEFAULT_INSTRUMENT_PRECISION, GridBasis, tabRow } from '~/design-system';
import { useTickMark } from '../../components/price-parts/useTickMark';
import { FALLBACK_PIP_LOCATION } from '../../data/calculations/pips';
import { type ListedWithPrice } from '../../data/instruments/fetchPages';
import { useIsMarketOpen } from '../../data/instruments/useInstrumentStore';
import { type OpenTicket } from '../lists/InstrumentListProps';
import { type InstrumentRateProps } from '../rate/InstrumentRateProps';
import { liveRate } from '../rate/liveRate';
import { useStar } from './stars';

export type ListItemProps = {
  data: ListedWithPrice;
  ListRateComponent: ComponentType<InstrumentRateProps>;
  onInstrumentRatePress: OpenTicket;
};

/** An instrument of the gateway in a list of the older design. Its figures tick without drawing it again. */
export function ListItem({
  data: { instrument, initialPrice },
  ListRateComponent,
  onInstrumentRatePress,
}: ListItemProps) {
  const { id, name, pipLocation = FALLBACK_PIP_LOCATION, displayPrecision = DEFAULT_INSTRUMENT_PRECISION } = instrument;
  const { isFavourite, toggleStar } = useStar(id);
  return (
    <View {...tabRow} style={rowBox}>
      <ListRateComponent
        {...liveRate(instrument, initialPrice)}
        testID={id}
        instrumentName={name || id}
        symbol={id}
        pipLocation={pipLocation}
        displayPrecision={displayPrecision}
        currentPriceMovement={useTickMark(id, initialPrice?.chartPrice)}
        marketHalted={!useIsMarketOpen(id)}
        isFavourite={isFavourite}
        onStarPress={toggleStar}
        onPricePress={(side) => onInstrumentRatePress(id, name, side)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 107, marginHorizontal: GridBasis, justifyContent: 'center' },
});

/** The older rows are at least so high; large text makes them higher. */
export const rowBox = styles.row;
