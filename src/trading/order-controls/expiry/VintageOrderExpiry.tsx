/*
 * Combines the expiry button and the price input in one row. The three expiry props are picked out
 * for the button, and the remaining props go unchanged to the price input, so a new price prop
 * needs no change here.
 */
import { StyleSheet, View } from 'react-native';
import { Text, TextSize, useLocale } from '~/design-system';
import { MainWrapper } from '../input-row/orderControlLayout';
import { OrderPriceNumericInput, type OrderPriceNumericInputProps } from '../price/OrderPriceNumericInput';
import { OrderExpirySelectorField, type OrderExpirySelectorFieldProps } from './OrderExpirySelectorField';

type Props = OrderPriceNumericInputProps &
  Pick<OrderExpirySelectorFieldProps, 'isExpirySelectorVisible' | 'onChevronPress' | 'selectedExpiryDuration'> & {
    /**
     * Taken out before the rest is spread, so it marks the whole row and isn't passed to the price
     * input.
     */
    testID?: string;
  };

/** Price field for a pending order, with the expiry below the label. */
export function VintageOrderExpiry({
  isExpirySelectorVisible,
  onChevronPress,
  selectedExpiryDuration,
  testID,
  ...price
}: Props) {
  const { lang } = useLocale();
  return (
    <MainWrapper testID={testID}>
      <View style={styles.label}>
        <Text size={TextSize.size16}>{lang('price')}</Text>
        <OrderExpirySelectorField
          isExpirySelectorVisible={isExpirySelectorVisible}
          onChevronPress={onChevronPress}
          selectedExpiryDuration={selectedExpiryDuration}
        />
      </View>
      <OrderPriceNumericInput {...price} />
    </MainWrapper>
  );
}

/**
 * The label column takes the width that the price input leaves free.
 */
const styles = StyleSheet.create({ label: { flex: 1, alignItems: 'flex-start' } });
