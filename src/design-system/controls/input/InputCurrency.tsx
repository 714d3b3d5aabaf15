import { StyleSheet, View } from 'react-native';
import { CurrencySignPosition, getCurrencyFormatDetails } from '../../foundations/locale/currency';
import { useLocale } from '../../foundations/locale/useLocale';
import { TextVariant, TextWeight } from '../../foundations/text/enumerations';
import { Text } from '../../foundations/text/Text';
import { InputSize } from './enumerations';
import { inputTextSizes } from './inputAppearance';
import { InputNumber, type InputNumberProps } from './InputNumber';

export interface InputCurrencyProps extends Omit<InputNumberProps, 'nativeZoomFont'> {
  currencyCode?: string;
  showCurrencyCode?: boolean;
  showCurrencySign?: boolean;
}

/** The number field for an amount of money: the currency's sign stands where the language writes it, its code at the end. */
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
  const signAt = (side: CurrencySignPosition) => showCurrencySign && currencySignPosition === side && currencySign;
  const before = signAt(CurrencySignPosition.Left);
  const after = [signAt(CurrencySignPosition.Right), showCurrencyCode && currencyCode].filter(Boolean).join(' ');

  const label = (text: string) => (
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
          {!!before && <View style={styles.before}>{label(before)}</View>}
        </>
      }
      slotRight={
        <>
          {!!after && <View style={styles.after}>{label(after)}</View>}
          {slotRight}
        </>
      }
    />
  );
}

const styles = StyleSheet.create({ before: { paddingRight: 8 }, after: { flexDirection: 'row', marginLeft: 8 } });
