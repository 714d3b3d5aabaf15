import { StyleSheet } from 'react-native';
import { formatPrice, type Locale, useLocale, usePriceStyles } from '~/design-system';
import { PlainText, PlainView } from '~/platform/plainViews';
import { type LivePriceProps } from './props';
import { useLive } from './useLive';

/** A quoted price that ticks. It looks like `Price`. */
export function LivePrice({ price, pipLocation, align, mostLetters, ...look }: LivePriceProps) {
  const { locale } = useLocale();
  return <Digits {...{ price, pipLocation, align, mostLetters, locale }} styles={usePriceStyles(look)} />;
}

type DigitsProps = Pick<LivePriceProps, 'price' | 'pipLocation' | 'align' | 'mostLetters'> & {
  locale: Locale;
  styles: ReturnType<typeof usePriceStyles>;
};

/** All that is drawn with a tick. A screen reader would read each text for itself, so their box has the whole price. */
function Digits({ price, pipLocation, align, mostLetters, locale, styles }: DigitsProps) {
  const { base, pips, pipettes } = formatPrice(useLive(price), pipLocation, locale);
  return (
    // Without its last property the phone would leave out the box, and the name with it.
    <PlainView accessibilityLabel={base + pips + pipettes} style={align ? rows[align] : styles.row} collapsable={false}>
      <PlainText maxFontSizeMultiplier={mostLetters} style={styles.base}>
        {base}
      </PlainText>
      <PlainText maxFontSizeMultiplier={mostLetters} style={styles.pips}>
        {pips}
      </PlainText>
      <PlainText maxFontSizeMultiplier={mostLetters} style={styles.pipettes}>
        {pipettes}
      </PlainText>
    </PlainView>
  );
}

const rows = StyleSheet.create({
  left: { flexDirection: 'row', alignSelf: 'flex-start' },
  right: { flexDirection: 'row', alignSelf: 'flex-end' },
});
