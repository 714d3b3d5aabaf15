/*
 * Shows a price field limited to the range from 0 to `MAX_PRICE`, with an optional refresh button
 * on its left. The caller owns the price and receives edits through `onChange`, while only the
 * focus state is kept here. A message marks the field as invalid immediately, but its tooltip is
 * active only during focus.
 */
import { type Ref, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import {
  Input,
  InputSize,
  InputStatus,
  InputType,
  InputVariant,
  OrderDirection,
  Tooltip,
  TooltipPlacement,
  TooltipType,
  useLocale,
} from '~/design-system';
import { RefreshButton } from '../RefreshButton';
import { MAX_PRICE } from './maxPrice';

/**
 * `OrderEntryPrice` and `OrderPriceInput` build their props on this type, so a change affects
 * both.
 */
export type OrderPriceNumericInputProps = {
  ref?: Ref<TextInput>;
  value?: number;
  precision?: number;
  /**
   * Callers have to handle `undefined`, which stands for a field without a price.
   */
  onChange: (value: number | undefined) => void;
  /**
   * An empty string means that there is no error.
   */
  message?: string;
  onRefreshButtonPress?: () => void;
  /** Without a direction, there is no refresh button. */
  orderDirection?: OrderDirection;
  tooltipPlacement?: TooltipPlacement;
  showTrailingZeros?: boolean;
  onBlur?: () => void;
};

/** Price field that takes up half of its row. */
export function OrderPriceNumericInput({
  message = '',
  onRefreshButtonPress,
  orderDirection = OrderDirection.None,
  tooltipPlacement = TooltipPlacement.Bottom,
  onBlur,
  ...field
}: OrderPriceNumericInputProps) {
  const { lang } = useLocale();
  const [isFocused, setIsFocused] = useState(false);
  // `field` is spread before the fixed props, so callers can't override the limits, the status or
  // the focus handlers.
  return (
    <View style={styles.half}>
      <Tooltip
        type={TooltipType.Error}
        content={message}
        placement={tooltipPlacement}
        active={isFocused && message !== ''}
      >
        <Input
          {...field}
          aria-label={lang('price')}
          type={InputType.Number}
          variant={InputVariant.Primary}
          size={InputSize.Medium}
          min={0}
          max={MAX_PRICE}
          status={message === '' ? undefined : InputStatus.Invalid}
          onFocus={() => setIsFocused(true)}
          onBlur={() => {
            setIsFocused(false);
            onBlur?.();
          }}
          slotLeft={
            orderDirection !== OrderDirection.None && (
              <RefreshButton labelKey="market_price" onPress={onRefreshButtonPress} />
            )
          }
        />
      </Tooltip>
    </View>
  );
}

const styles = StyleSheet.create({ half: { width: '50%' } });
