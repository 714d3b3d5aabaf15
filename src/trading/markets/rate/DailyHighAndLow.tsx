/*
 * Shows the day's low at one end of a line and its high at the other, each as a letter and a
 * price. Both go through the same formatter inside `derive`, and the two prices and the note share
 * one limit on font scaling.
 */
import { StyleSheet, View } from 'react-native';
import { Text, TextSize, TextVariant, useLocale } from '~/design-system';
import { useMaxPriceFontScale } from '../../components/price-parts/useMaxPriceFontScale';
import { derive } from '../../screen-kit/live/LiveValue';
import { LiveText } from '../../screen-kit/live/LiveText';
import { type DailyHighLow } from './InstrumentRateProps';

type Props = DailyHighLow & { displayPrecision: number };

/** The day's low and high, with a note between them if prices are delayed. */
export function DailyHighAndLow({ low, high, isPriceDelayed, displayPrecision }: Props) {
  const { lang, num } = useLocale();
  const maxFontScale = useMaxPriceFontScale();
  // Zero counts as no price: 0 gives `L: -`, so a caller can blank the range by passing zeros. The
  // letter is bound first, which leaves `derive` a function of the price alone.
  const formatPrice = (letter: string) => (price: number) => `${letter}: ${price ? num(price, displayPrecision) : '-'}`;
  return (
    <View style={styles.line}>
      <LiveText text={derive([low], formatPrice('L'))} size={TextSize.size10} maxFontSizeMultiplier={maxFontScale} />
      {isPriceDelayed && (
        <Text
          size={TextSize.size10}
          variant={TextVariant.Secondary}
          numberOfLines={1}
          maxFontSizeMultiplier={maxFontScale}
          style={styles.note}
        >
          {lang('demo_prices_delayed_message')}
        </Text>
      )}
      <LiveText text={derive([high], formatPrice('H'))} size={TextSize.size10} maxFontSizeMultiplier={maxFontScale} />
    </View>
  );
}

/**
 * The note may shrink, so a long translation is cut to the room between the prices.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: 4 },
  note: { flexShrink: 1 },
});
