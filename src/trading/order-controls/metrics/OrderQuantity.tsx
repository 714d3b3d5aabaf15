import { type Ref, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import {
  Input,
  InputRoundCorners,
  InputSize,
  InputStatus,
  InputType,
  InputVariant,
  OrderInfoType,
  type OrderType,
  QuantityType,
  QuantityUnit,
  Text,
  TextSize,
  TextVariant,
  Tooltip,
  TooltipPlacement,
  TooltipType,
  useLocale,
} from '~/design-system';
import { roundForDisplay } from '../../data/calculations/decimal';
import { isMarketOrder } from '../../data/calculations/orderUtilities';
import { selectDependingOnSymbolType } from '../../data/formatting/symbols';
import { InfoButton } from '../InfoButton';
import {
  HeaderTitle,
  InfoLabel,
  MainWrapper,
  UnitsAvailableWrapper,
  ValueWrapper,
} from '../input-row/orderControlLayout';

type Props = {
  ref?: Ref<TextInput>;
  orderType: OrderType;
  quantityType?: QuantityType;
  quantityUnit?: QuantityUnit;
  /** Determines which value is displayed next to the quantity. */
  orderInfoType?: OrderInfoType;
  disabled?: boolean;
  value?: number;
  onChange?: (value: number | undefined) => void;
  onFocus?: () => void;
  precision: number;
  minimumTradeSize?: number | string;
  unitsAvailable?: number;
  tradeValue?: number;
  /** Value of one pip. Only displayed for market orders. */
  pipValue?: number;
  currency?: string;
  message?: string;
  symbol?: string;
  onInfoButtonPress?: () => void;
  tooltipPlacement?: TooltipPlacement;
  testID?: string;
};

const MAX_QUANTITY = 9_999_999_999;

/** Quantity of an order or trade, next to its value or the available units. */
export function OrderQuantity({
  ref,
  orderType,
  quantityType = QuantityType.Amount,
  quantityUnit = QuantityUnit.Units,
  orderInfoType = OrderInfoType.UnitsAvailable,
  disabled = false,
  value,
  onChange,
  onFocus,
  precision,
  minimumTradeSize,
  unitsAvailable,
  tradeValue,
  pipValue,
  currency = '',
  message = '',
  symbol,
  onInfoButtonPress,
  tooltipPlacement = TooltipPlacement.Bottom,
  testID,
}: Props) {
  const { lang, num } = useLocale();
  const [isFocused, setIsFocused] = useState(false);
  const isMarket = isMarketOrder(orderType);
  const title = lang(quantityType);
  const info =
    orderInfoType === OrderInfoType.TradeValue
      ? { label: `${lang('trade_value').toUpperCase()} (${currency})`, value: tradeValue ? num(tradeValue, 2) : '-' }
      : {
          label: lang(quantityUnit === QuantityUnit.Lots ? 'lots_available' : 'units_available').toUpperCase(),
          value: unitsAvailable ? num(unitsAvailable) : '-',
        };
  const status = disabled ? InputStatus.Disabled : message ? InputStatus.Invalid : undefined;
  return (
    <MainWrapper>
      <UnitsAvailableWrapper>
        <HeaderTitle>
          <Text>{title}</Text>
          {onInfoButtonPress && <InfoButton onPress={onInfoButtonPress} />}
        </HeaderTitle>
        <Text size={TextSize.size10} variant={TextVariant.Secondary}>
          {info.label}
        </Text>
        <Text size={TextSize.size13}>{info.value}</Text>
      </UnitsAvailableWrapper>
      <View style={styles.half}>
        <Tooltip
          type={TooltipType.Error}
          content={message}
          placement={tooltipPlacement}
          active={isFocused && message !== ''}
          delay={125}
        >
          <Input
            ref={ref}
            aria-label={title}
            type={InputType.Number}
            variant={InputVariant.Primary}
            size={InputSize.Medium}
            value={disabled && value !== undefined ? roundForDisplay(value, precision) : value}
            onChange={onChange}
            min={0}
            max={MAX_QUANTITY}
            precision={precision}
            placeholder={lang('min_x_label', { minimumTradeSize })}
            status={status}
            roundCorners={isMarket ? InputRoundCorners.Top : InputRoundCorners.All}
            onFocus={() => {
              onFocus?.();
              setIsFocused(true);
            }}
            onBlur={() => setIsFocused(false)}
            testID={testID}
          />
        </Tooltip>
        {isMarket && (
          <InfoLabel>
            <ValueWrapper>
              <Text size={TextSize.size10}>
                {selectDependingOnSymbolType(symbol, {
                  lots: lang('pip', { count: 1, pips: 1 }),
                  cfd: lang('point_count', { count: 1, points: 1 }),
                }).toUpperCase()}{' '}
                {pipValue ? num(pipValue, 2) : '-'} {currency}
              </Text>
            </ValueWrapper>
          </InfoLabel>
        )}
      </View>
    </MainWrapper>
  );
}

const styles = StyleSheet.create({ half: { width: '50%' } });
