/*
 * Stacks a title line, the buy and sell prices and the day's low and high. Props that the
 * signature doesn't name travel in `prices` to `BuySell`, so a field added to
 * `InstrumentRateProps` ends up there unless it is destructured. An error replaces bid, ask and
 * range with zeros and drops the daily change, while the name stays and shows the error icon.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { GridBasis, Icon, IconName, IconSize, PriceMovement, useLocale, useTheme } from '~/design-system';
import { getPressedProps } from '~/platform/getPressedProps';
import { VintageDailyChange } from '../../components/order-header/VintageDailyChange';
import { BuySell } from '../../components/price-parts/BuySell';
import { DailyHighAndLow } from './DailyHighAndLow';
import { type InstrumentRateProps } from './InstrumentRateProps';
import { VintageInstrumentName } from './VintageInstrumentName';

/**
 * Spread after `highLow`, so that it overrides both prices on an error; `DailyHighAndLow` writes a
 * zero as `-`. Without an error `false` is spread, which adds nothing. `isPriceDelayed` survives
 * in both cases.
 */
const unknownRange = { low: 0, high: 0 };

/** Price row in the older design. The name, the two prices and the day's range are stacked. */
export function VintageInstrumentRateComponent({
  instrumentName,
  symbol,
  bid,
  ask,
  displayPrecision,
  currentPriceMovement = PriceMovement.None,
  dailyPriceMovement = PriceMovement.None,
  changes: { daily, highLow } = {},
  marketHalted,
  hasError = false,
  isFavourite,
  onStarPress,
  onPricePress,
  testID,
  ...prices
}: InstrumentRateProps) {
  // The whole title line, star included, needs a non-empty name. The star depends on `isFavourite`
  // being defined, not on its being true: `false` draws `StarOff`, `undefined` draws no star.
  return (
    <View role="group" aria-label={instrumentName} testID={testID}>
      {!!instrumentName && (
        <View style={styles.title}>
          <View style={styles.name}>
            <VintageInstrumentName
              instrumentName={instrumentName}
              priceMovement={currentPriceMovement}
              marketHalted={marketHalted}
              hasError={hasError}
            />
          </View>
          {daily && !hasError && (
            <VintageDailyChange
              {...daily}
              symbol={symbol}
              priceMovement={dailyPriceMovement}
              marketHalted={marketHalted}
            />
          )}
          {isFavourite !== undefined && <Star name={instrumentName} isFavourite={isFavourite} onPress={onStarPress} />}
        </View>
      )}
      <BuySell
        {...prices}
        design="vintage"
        bidValue={hasError ? 0 : bid}
        askValue={hasError ? 0 : ask}
        displayPrecision={displayPrecision}
        hasError={hasError}
        onSelect={onPricePress}
      />
      {highLow && <DailyHighAndLow {...highLow} {...(hasError && unknownRange)} displayPrecision={displayPrecision} />}
    </View>
  );
}

type StarProps = { name: string; isFavourite: boolean; onPress?: () => void };

/**
 * The label stays the same in both states; the state itself goes through `getPressedProps`.
 */
function Star({ name, isFavourite, onPress }: StarProps) {
  const { interactiveAlert } = useTheme().colors;
  const { lang } = useLocale();
  return (
    <Pressable
      role="button"
      aria-label={`${name}: ${lang('favourites')}`}
      {...getPressedProps(isFavourite)}
      onPress={onPress}
      style={styles.star}
    >
      <Icon name={isFavourite ? IconName.StarOn : IconName.StarOff} size={IconSize.Medium} color={interactiveAlert} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', marginBottom: GridBasis },
  name: { flex: 1, minWidth: 0 },
  // Enlarges the hit area without affecting the layout.
  star: { padding: 10, margin: -10, marginLeft: GridBasis - 10 },
});
