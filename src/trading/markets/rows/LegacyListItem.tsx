/*
 * Turns one GraphQL instrument into the props of whichever rate component the list supplies.
 * Prices are plain numbers here, so a new price has to arrive as a new `data` object. The memo
 * compares props by identity, so mutating `data` would leave the row stale, and a new press
 * handler on each render would defeat it. A timer in the row ends the highlight of the last price
 * change.
 */
import { type ComponentType, memo, useEffect, useState } from 'react';
import { View } from 'react-native';
import { tabOrderRowProps } from '~/design-system';
import { runAfter } from '~/platform/clock';
import { calculateSpread } from '../../data/calculations/pips';
import { type PriceMovement, PriceMovementToPembloPriceMovement } from '../../data/enumerations/trading';
import { formatLongName } from '../../data/formatting/names';
import { type OpenTicket } from '../lists/InstrumentListProps';
import { type InstrumentRateProps } from '../rate/InstrumentRateProps';
import { type LegacyInstrument } from './LegacyInstrument';
import { listItemStyle } from './ListItem';
import { useFavouriteStar } from './FavouriteStarsProvider';

type Props = {
  data: LegacyInstrument;
  ListRateComponent: ComponentType<InstrumentRateProps>;
  onInstrumentRatePress: OpenTicket;
};

/**
 * List row for an instrument from the GraphQL service. Memoised, because a price update replaces only the data of the
 * instrument concerned.
 */
export const LegacyListItem = memo(function LegacyListItem({ data, ListRateComponent, onInstrumentRatePress }: Props) {
  const { symbol, name, isPriceDelayed, book } = data;
  const { displayPrecision, pipLocation, marketOpen, top, dailyPriceChanges } = book;
  const { pips, percentage, dailyPriceMovement } = dailyPriceChanges;
  // Context updates bypass the memo, so a toggled star reaches the row though its `data` is
  // unchanged.
  const { isFavourite, toggleStar } = useFavouriteStar(symbol);
  return (
    <View {...tabOrderRowProps} style={listItemStyle}>
      <ListRateComponent
        testID={symbol}
        instrumentName={formatLongName(name || symbol)}
        symbol={symbol}
        bid={top.bid}
        ask={top.offer}
        spread={calculateSpread(top.offer, top.bid, pipLocation)}
        pipLocation={pipLocation}
        displayPrecision={displayPrecision}
        currentPriceMovement={PriceMovementToPembloPriceMovement[useRecentPriceMovement(top)]}
        dailyPriceMovement={PriceMovementToPembloPriceMovement[dailyPriceMovement]}
        changes={{
          daily: { pips, percent: percentage },
          highLow: { low: top.dailyLow, high: top.dailyHigh, isPriceDelayed },
        }}
        marketHalted={!marketOpen}
        isFavourite={isFavourite}
        onStarPress={toggleStar}
        onPricePress={(side) => onInstrumentRatePress(symbol, name, side)}
      />
    </View>
  );
});

const MOVEMENT_HIGHLIGHT_MS = 2000;

/** Returns the direction of the last price change, or "NONE" if the price hasn't changed for two seconds. */
function useRecentPriceMovement({ bid, offer, priceMovement }: LegacyInstrument['book']['top']): PriceMovement {
  // A string lets the effect compare by content: a new `top` object with the same three values
  // doesn't restart the timer.
  const quote = `${bid} ${offer} ${priceMovement}`;
  const [expiredQuote, setExpiredQuote] = useState<string>();
  // A new quote cancels the timer and forgets the expired quote. If quote A expires, B follows and
  // A returns, A would otherwise count as expired at once and get no highlight.
  useEffect(() => {
    const cancel = runAfter(MOVEMENT_HIGHLIGHT_MS, () => setExpiredQuote(quote));
    return () => {
      cancel();
      setExpiredQuote(undefined);
    };
  }, [quote]);
  // Comparing quotes highlights a new one in the very render that brings it, before the effect has
  // run.
  return expiredQuote === quote ? 'NONE' : priceMovement;
}
