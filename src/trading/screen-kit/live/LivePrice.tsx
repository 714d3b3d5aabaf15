import { StyleSheet } from 'react-native';
import { formatPrice, type Locale, useLocale, usePriceStyles } from '~/design-system';
import { NativeText, NativeView } from '~/platform/nativeViews';
import { type LivePriceProps } from './liveProps';
import { useLiveValue } from './useLiveValue';

/** Quoted price that updates on every tick. Looks like `Price`. */
export function LivePrice({ price, pipLocation, align, maxFontScale, ...styleOptions }: LivePriceProps) {
  const { locale } = useLocale();
  return <PriceDigits {...{ price, pipLocation, align, maxFontScale, locale }} styles={usePriceStyles(styleOptions)} />;
}

type PriceDigitsProps = Pick<LivePriceProps, 'price' | 'pipLocation' | 'align' | 'maxFontScale'> & {
  locale: Locale;
  styles: ReturnType<typeof usePriceStyles>;
};

/**
 * The part that re-renders on every tick. The whole price is the label of the container, because a screen reader would
 * otherwise read the three texts separately.
 */
function PriceDigits({ price, pipLocation, align, maxFontScale, locale, styles }: PriceDigitsProps) {
  const { base, pips, pipettes } = formatPrice(useLiveValue(price), pipLocation, locale);
  return (
    // Without `collapsable={false}`, phones would remove the container, and its label with it.
    <NativeView
      accessibilityLabel={base + pips + pipettes}
      style={align ? rows[align] : styles.row}
      collapsable={false}
    >
      <NativeText maxFontSizeMultiplier={maxFontScale} style={styles.base}>
        {base}
      </NativeText>
      <NativeText maxFontSizeMultiplier={maxFontScale} style={styles.pips}>
        {pips}
      </NativeText>
      <NativeText maxFontSizeMultiplier={maxFontScale} style={styles.pipettes}>
        {pipettes}
      </NativeText>
    </NativeView>
  );
}

const rows = StyleSheet.create({
  left: { flexDirection: 'row', alignSelf: 'flex-start' },
  right: { flexDirection: 'row', alignSelf: 'flex-end' },
});
