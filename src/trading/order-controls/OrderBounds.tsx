/*
 * Renders a collapsible panel with two number inputs side by side, one in pips and one as a price,
 * that describe a single bound. Values, statuses and messages come in through the props, and an
 * edit goes back to the parent as a change with one key, so the parent owns the numbers. Each
 * input keeps just its focus and measured width, which decide when its error tooltip appears and
 * how wide it is.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import {
  ButtonSize,
  ExpandPanel,
  Input,
  InputRoundCorners,
  InputSize,
  InputStatus,
  InputType,
  Side,
  Text,
  TextSize,
  TextVariant,
  Tooltip,
  TooltipPlacement,
  TooltipType,
  type TradingInputType,
  useLocale,
} from '~/design-system';
import { InfoButton } from './InfoButton';

/**
 * Doubles as the key of a change, so one set of parent handlers can serve both inputs.
 */
type PriceBoundUnit = TradingInputType.Pips | TradingInputType.Price;

type BoundField<Key extends PriceBoundUnit = PriceBoundUnit> = {
  key: Key;
  /**
   * Null, undefined and an empty string all reach the input as undefined. Without that check,
   * Number('') and Number(null) would show an empty field as 0.
   */
  value?: number | string | null;
  status?: InputStatus;
  message?: string;
  /**
   * Read for the price only, where it defaults to 0. The pips input is fixed at one decimal.
   */
  precision?: number;
};

type Props = {
  expanded: boolean;
  onExpandedChange: (expanded: boolean) => void;
  pips: BoundField<TradingInputType.Pips>;
  price: BoundField<TradingInputType.Price>;
  /** Determines the type of bound. Sell orders have a lower bound, all others an upper bound. */
  side?: Side;
  /**
   * Holds the edited field's key alone, with the number as fixed-decimal text: 1.2 at precision 4
   * arrives as "1.2000". An undefined number keeps its key with an undefined value, so a missing
   * key means "not edited" and an undefined value means "cleared".
   */
  onChange: (change: Partial<Record<PriceBoundUnit, string | undefined>>) => void;
  onFocus: (type: PriceBoundUnit) => void;
  onBlur: (type: PriceBoundUnit) => void;
  onInfoButtonPress: () => void;
};

/** Determines which edge of the field its message is aligned with. */
export const TooltipWrapperAlignment = { Left: 'left', Right: 'right' } as const;
export type TooltipWrapperAlignment = (typeof TooltipWrapperAlignment)[keyof typeof TooltipWrapperAlignment];

/** Worst acceptable fill price for an order, entered in pips or as a price. */
export function OrderBounds({
  expanded,
  onExpandedChange,
  pips,
  price,
  side,
  onChange,
  onFocus,
  onBlur,
  onInfoButtonPress,
}: Props) {
  const { lang } = useLocale();
  const title = lang(side === Side.Sell ? 'lower_bound' : 'upper_bound');
  // Disabling both inputs while the panel is collapsed keeps the hidden fields from taking focus
  // or edits.
  const shared = { disabled: !expanded, onChange, onFocus, onBlur };
  return (
    <ExpandPanel
      aria-label={title}
      header={
        <>
          <Text>{title}</Text>
          <InfoButton size={ButtonSize.Medium} onPress={onInfoButtonPress} />
        </>
      }
      headerHorizontalPadding={0}
      height={62}
      expanded={expanded}
      onChange={(next) => {
        // Collapsing disables the inputs, so the keyboard is put away before the parent changes
        // the state.
        Keyboard.dismiss();
        onExpandedChange(next);
      }}
    >
      <View style={styles.fields}>
        <PriceBoundInput
          {...shared}
          field={pips}
          precision={1}
          label={lang('pips')}
          alignment={TooltipWrapperAlignment.Left}
        />
        <PriceBoundInput
          {...shared}
          field={price}
          precision={price.precision ?? 0}
          label={lang('price')}
          alignment={TooltipWrapperAlignment.Right}
        />
      </View>
    </ExpandPanel>
  );
}

type BoundInputProps = Pick<Props, 'onChange' | 'onFocus' | 'onBlur'> & {
  field: BoundField;
  precision: number;
  label: string;
  disabled: boolean;
  alignment: TooltipWrapperAlignment;
};

function PriceBoundInput({ field, precision, label, disabled, alignment, onChange, onFocus, onBlur }: BoundInputProps) {
  const [isFocused, setIsFocused] = useState(false);
  // Stays 0 until the first layout, when the minimum message width applies instead.
  const [width, setWidth] = useState(0);
  const { key, value, status, message = '' } = field;
  const isLeft = alignment === TooltipWrapperAlignment.Left;
  return (
    <View style={styles.field} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <View
        style={[
          styles.message,
          isLeft ? { left: 0 } : { right: 0 },
          { width: Math.max(width, MIN_MESSAGE_WIDTH), pointerEvents: 'none' },
        ]}
      >
        <Tooltip
          type={TooltipType.Error}
          placement={TooltipPlacement.Top}
          content={message}
          active={status === InputStatus.Invalid && isFocused && message !== ''}
        />
      </View>
      <Input
        aria-label={label}
        type={InputType.Number}
        size={InputSize.Medium}
        precision={precision}
        value={value == null || value === '' ? undefined : Number(value)}
        status={status}
        disabled={disabled}
        roundCorners={isLeft ? InputRoundCorners.Left : InputRoundCorners.Right}
        onChange={(next) => onChange({ [key]: next?.toFixed(precision) })}
        onFocus={() => {
          setIsFocused(true);
          onFocus(key);
        }}
        onBlur={() => {
          setIsFocused(false);
          onBlur(key);
        }}
      />
      <View style={styles.label}>
        <Text size={TextSize.size12} variant={TextVariant.Secondary}>
          {label.toUpperCase()}
        </Text>
      </View>
    </View>
  );
}

/**
 * A field measuring 140 gets a message 153 wide, while one of 180 gets 180. The extra 13 extends
 * towards the neighbouring field, because the left message is pinned to its left edge and the
 * right one to its right edge.
 */
const MIN_MESSAGE_WIDTH = 153;

const styles = StyleSheet.create({
  fields: { flexDirection: 'row' },
  field: { width: '50%' },
  message: { position: 'absolute', top: 0, zIndex: 100 },
  label: { alignItems: 'flex-end' },
});
