import { StyleSheet } from 'react-native';
import { formatPrice, type Locale, useLocale, usePriceStyles } from '~/design-system';
import { NativeText, NativeView } from '~/platform/nativeViews';
import { type LivePriceProps } from './liveProps';
import { useLiveValue } from './useLiveValue';

/** Live version of `Price`. */
export function LivePrice({ price, pipLocation, align, maxFontScale, ...styleOptions }: LivePriceProps) {
  const { locale } = useLocale();
  return <PriceDigits {...{ price, pipLocation, align, maxFontScale, locale }} styles={usePriceStyles(styleOptions)} />;
}

type PriceDigitsProps = Pick<LivePriceProps, 'price' | 'pipLocation' | 'align' | 'maxFontScale'> & {
  locale: Locale;
  styles: ReturnType<typeof usePriceStyles>;
};

/**
 * Re-renders when the price changes. The container is labelled with the whole price, because screen readers would
 * otherwise announce its three parts separately.
 */
function PriceDigits({ price, pipLocation, align, maxFontScale, locale, styles }: PriceDigitsProps) {
  const { base, pips, pipettes } = formatPrice(useLiveValue(price), pipLocation, locale);
  return (
    // Without `collapsable={false}`, native platforms would remove the container and its label.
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
