/*
 * Adds currency labels to a number input and leaves parsing, formatting and stepping to
 * `InputNumber`. The locale and the currency code yield a sign and its side, from which a prefix
 * and a suffix are built. These go into the slots next to the number, with the caller's own slot
 * content on the outside.
 */
import { StyleSheet, View } from 'react-native';
import { CurrencySignPosition, getCurrencyFormatDetails } from '../../foundations/locale/currency';
import { useLocale } from '../../foundations/locale/useLocale';
import { TextVariant, TextWeight } from '../../foundations/text/enumerations';
import { Text } from '../../foundations/text/Text';
import { InputSize } from './enumerations';
import { inputTextSizes } from './inputAppearance';
import { InputNumber, type InputNumberProps } from './InputNumber';

/**
 * `nativeZoomFont` is left out because it would enlarge the number to 18 px while the currency
 * labels keep the size that belongs to `size`.
 */
export interface InputCurrencyProps extends Omit<InputNumberProps, 'nativeZoomFont'> {
  /**
   * Without a code, no code is displayed, even if `showCurrencyCode` is set.
   */
  currencyCode?: string;
  showCurrencyCode?: boolean;
  showCurrencySign?: boolean;
}

/**
 * Number input for an amount of money. The locale determines whether the currency sign comes before or after the
 * number. The currency code always comes last.
 */
export function InputCurrency({
  currencyCode = '',
  showCurrencyCode = true,
  showCurrencySign = true,
  slotLeft,
  slotRight,
  size = InputSize.Medium,
  ...rest
}: InputCurrencyProps) {
  const { locale } = useLocale();
  const { currencySign, currencySignPosition } = getCurrencyFormatDetails(currencyCode, locale);
  // Gives a falsy value if signs are turned off or the sign belongs on the other side, so at most
  // one of the two calls below yields the sign.
  const getSignAt = (side: CurrencySignPosition) => showCurrencySign && currencySignPosition === side && currencySign;
  const prefix = getSignAt(CurrencySignPosition.Left);
  // Filtering before joining avoids stray spaces: "€" and "EUR" become "€ EUR", while a hidden
  // code leaves just "€".
  const suffix = [getSignAt(CurrencySignPosition.Right), showCurrencyCode && currencyCode].filter(Boolean).join(' ');

  const renderLabel = (text: string) => (
    <Text size={inputTextSizes[size]} variant={TextVariant.Secondary} weight={TextWeight.Bold}>
      {text}
    </Text>
  );
  return (
    <InputNumber
      {...rest}
      size={size}
      nativeZoomFont={false}
      slotLeft={
        <>
          {slotLeft}
          {!!prefix && <View style={styles.prefix}>{renderLabel(prefix)}</View>}
        </>
      }
      slotRight={
        <>
          {!!suffix && <View style={styles.suffix}>{renderLabel(suffix)}</View>}
          {slotRight}
        </>
      }
    />
  );
}

const styles = StyleSheet.create({ prefix: { paddingRight: 8 }, suffix: { flexDirection: 'row', marginLeft: 8 } });
