/*
 * Turns the state of a margin preview into one short line of text below the volume. The caller
 * requests the margin and passes the result in, and nothing is stored here. Tapping the line calls
 * `onPress`, except while no volume is entered.
 */
import { Text, TextAlign, TextSize, TextVariant, useLocale } from '~/design-system';
import { SMALL_TEXT_TOUCH_PADDING } from '../input-row/inputRowDimensions';
import { InputSubLabel } from '../input-row/orderControlLayout';

export type OrderPreviewMargin = {
  /** In the account currency. */
  marginRequired?: number;
  /**
   * Ignored unless `inputReady` is true.
   */
  isPending: boolean;
  isError: boolean;
  /** Whether the order is complete enough to request its margin. */
  inputReady: boolean;
};

type Props = { onPress?: () => void; isHint: boolean; currency: string; orderPreviewMargin?: OrderPreviewMargin };

/**
 * Used when no preview is passed. Because `inputReady` is false, an entered volume then shows a
 * dash.
 */
const emptyPreviewMargin: OrderPreviewMargin = { isPending: false, isError: false, inputReady: false };

/** Margin required for the order, or a placeholder if it is unknown. */
export function OrderVolumeInputMarginSubLabel({
  onPress,
  isHint,
  currency,
  orderPreviewMargin: { marginRequired, isPending, isError, inputReady } = emptyPreviewMargin,
}: Props) {
  const { num } = useLocale();
  // The order of the checks matters. A request that is pending after an error shows the ellipsis,
  // not the dash.
  const text = () => {
    if (isHint) return `~ ${currency}`;
    if (inputReady && isPending) return `~ … ${currency}`;
    // An old margin isn't shown for an incomplete order: with `marginRequired` 5 and `inputReady`
    // false, the text is a dash. A margin of 0 is a real amount and passes this check.
    if (!inputReady || isError || marginRequired === undefined) return '~ —';
    return `~ ${num(marginRequired, 2)} ${currency}`;
  };
  return (
    <InputSubLabel>
      <Text
        size={TextSize.size10}
        variant={TextVariant.Secondary}
        align={TextAlign.Center}
        onPress={isHint ? undefined : onPress}
        style={SMALL_TEXT_TOUCH_PADDING}
      >
        {text()}
      </Text>
    </InputSubLabel>
  );
}
