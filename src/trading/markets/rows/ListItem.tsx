/*
 * Adapts a listed instrument to the rate component that the caller passes in. It gathers live rate
 * props, tick direction, market state and favourite state by instrument id, and gives them to
 * ListRateComponent as plain props. Presses come back through callbacks: the star toggles the
 * favourite, and a price calls onInstrumentRatePress with its side.
 */
import { type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { DEFAULT_INSTRUMENT_PRECISION, GridBasis, tabOrderRowProps } from '~/design-system';
import { useLiveTickDirection } from '../../components/price-parts/useLiveTickDirection';
import { FALLBACK_PIP_LOCATION } from '../../data/calculations/pips';
import { type ListedInstrumentWithPrice } from '../../data/instruments/fetchInstrumentPages';
import { useIsMarketOpen } from '../../data/instruments/useInstrumentStore';
import { type OpenTicket } from '../lists/InstrumentListProps';
import { type InstrumentRateProps } from '../rate/InstrumentRateProps';
import { createLiveRateProps } from '../rate/createLiveRateProps';
import { useFavouriteStar } from './FavouriteStarsProvider';

export type ListItemProps = {
  data: ListedInstrumentWithPrice;
  /**
   * Must keep the same identity between renders, because React remounts the rate when the
   * component type changes.
   */
  ListRateComponent: ComponentType<InstrumentRateProps>;
  onInstrumentRatePress: OpenTicket;
};

/** List row in the older design for an instrument from the gateway. Price updates don't re-render it. */
export function ListItem({
  data: { instrument, initialPrice },
  ListRateComponent,
  onInstrumentRatePress,
}: ListItemProps) {
  const { id, name, pipLocation = FALLBACK_PIP_LOCATION, displayPrecision = DEFAULT_INSTRUMENT_PRECISION } = instrument;
  const { isFavourite, toggleStar } = useFavouriteStar(id);
  // Two hooks are called inside the JSX below. They must run on each render in the same order, so
  // don't return early above this or make the element conditional. The live props are spread
  // first, so the props named after them win.
  return (
    <View {...tabOrderRowProps} style={listItemStyle}>
      <ListRateComponent
        {...createLiveRateProps(instrument, initialPrice)}
        testID={id}
        instrumentName={name || id}
        symbol={id}
        pipLocation={pipLocation}
        displayPrecision={displayPrecision}
        currentPriceMovement={useLiveTickDirection(id, initialPrice?.chartPrice)}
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

/** Sets only a minimum height, because large fonts make rows taller. */
export const listItemStyle = styles.row;
