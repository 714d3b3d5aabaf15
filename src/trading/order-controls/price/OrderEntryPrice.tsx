import { Text, TextSize, useLocale } from '~/design-system';
import { MainWrapper } from '../input-row/orderControlLayout';
import { OrderPriceNumericInput, type OrderPriceNumericInputProps } from './OrderPriceNumericInput';

/** Price field with its label at the opposite end of the row. */
export function OrderEntryPrice({ testID, ...input }: OrderPriceNumericInputProps & { testID?: string }) {
  const { lang } = useLocale();
  return (
    <MainWrapper testID={testID} style={{ alignItems: 'center' }}>
      <Text size={TextSize.size16}>{lang('price')}</Text>
      <OrderPriceNumericInput {...input} />
    </MainWrapper>
  );
}
