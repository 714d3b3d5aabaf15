import { type ReactNode, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import {
  Badge,
  BadgeSize,
  BadgeType,
  DEFAULT_CRYPTO_PRECISION,
  Input,
  InputSize,
  InputStatus,
  InputType,
  QuantityType,
  Side,
  styled,
  Text,
  TextSize,
  TextVariant,
  useLocale,
} from '~/design-system';
import { numberOrUndefined } from '../data/formatting/amounts';
import { useIsNarrowScreen } from '../screen-kit/device/useIsNarrowScreen';
import { useInputRowFontScale } from './input-row/useInputRowFontScale';
import { MAX_PRICE } from './price/maxPrice';
import { RefreshButton } from './RefreshButton';

type Props = {
  /** Called with the edited field. Its value is undefined if the field is empty. */
  onChange: (change: Partial<Record<QuantityType, number | undefined>>) => void;
  onFocus: (kind: QuantityType) => void;
  onBlur: (kind: QuantityType) => void;
  /** Fills in the user's whole holding. */
  onRefreshButtonPress?: () => void;
  showRefreshButton?: boolean;
  homeCurrency: string;
  /** Coin name. */
  convCurrency: string;
  /** Reserved cash for buy orders, or reserved coins for sell orders. The same applies to `freeCoins`. */
  reservedCoins?: string;
  freeCoins?: string;
  leftInputErrorMessage?: string;
  rightInputErrorMessage?: string;
  volumeValue?: string;
  amountValue?: string;
  showBottomInfo?: boolean;
  minimumTradeSize?: number;
  selectedSide?: Side;
  fieldsDisabled?: boolean;
};

const oppositeQuantityType = {
  [QuantityType.Volume]: QuantityType.Amount,
  [QuantityType.Amount]: QuantityType.Volume,
} as const;

const MAX_VOLUME = 10_000_000_000;

/** Fields for a spot order's volume in coins and its value. The parent calculates one from the other. */
export function VolumeValueReciprocator({
  onChange,
  onFocus,
  onBlur,
  onRefreshButtonPress,
  showRefreshButton = false,
  homeCurrency,
  convCurrency,
  reservedCoins = '',
  freeCoins = '',
  leftInputErrorMessage = '',
  rightInputErrorMessage = '',
  volumeValue,
  amountValue,
  showBottomInfo = false,
  minimumTradeSize,
  selectedSide,
  fieldsDisabled = false,
}: Props) {
  const { lang, num } = useLocale();
  const isNarrow = useIsNarrowScreen();
  const [focused, setFocused] = useState<QuantityType>();
  const isBuying = selectedSide === Side.Buy;
  const hasError = leftInputErrorMessage !== '' || rightInputErrorMessage !== '';
  const volume = lang('volume').toUpperCase();
  const messages = { [QuantityType.Volume]: leftInputErrorMessage, [QuantityType.Amount]: rightInputErrorMessage };
  // If the focused field has no message, the other field's message is shown. For example, a cash amount may be worth
  // more than the available coins.
  const fieldWithMessage = focused && (messages[focused] ? focused : oppositeQuantityType[focused]);

  const getFieldProps = (kind: QuantityType) => ({
    message: messages[kind],
    isFocused: focused === kind,
    // Disabled fields can't be focused, so they always show their message.
    showsMessage: fieldsDisabled || fieldWithMessage === kind,
    hasError,
    disabled: fieldsDisabled,
    onChange: (value: number | undefined) => onChange({ [kind]: value }),
    onFocus: () => {
      setFocused(kind);
      onFocus(kind);
    },
    onBlur: () => {
      setFocused((current) => (current === kind ? undefined : current));
      onBlur(kind);
    },
  });
  const currency = `(${isBuying ? homeCurrency : convCurrency})`;
  const formatBalance = (text: string) => (text ? num(text, isBuying ? 2 : DEFAULT_CRYPTO_PRECISION) : '-');

  return (
    <View>
      <TwoFieldRow
        left={<Text size={TextSize.size12}>{convCurrency}</Text>}
        middle={<TransparentDummyText $size={12}>{volume}</TransparentDummyText>}
        right={
          <View style={styles.estimate}>
            <Text size={TextSize.size12}>{homeCurrency}</Text>
            <Badge
              testID="AMOUNT BADGE TEST"
              type={BadgeType.Neutral}
              size={isNarrow ? BadgeSize.Small : BadgeSize.Medium}
              label={lang('estimated').toUpperCase()}
            />
          </View>
        }
      />
      <TwoFieldRow
        style={styles.fields}
        left={
          <QuantityField
            {...getFieldProps(QuantityType.Volume)}
            aria-label={convCurrency}
            value={numberOrUndefined(volumeValue)}
            precision={DEFAULT_CRYPTO_PRECISION}
            max={MAX_VOLUME}
            placeholder={lang('min_x_label', {
              // Omits trailing zeros, which don't fit on narrow phones.
              minimumTradeSize: num(minimumTradeSize, DEFAULT_CRYPTO_PRECISION, false, true),
            })}
            slotLeft={
              showRefreshButton &&
              selectedSide === Side.Sell && <RefreshButton labelKey="whole_holding" onPress={onRefreshButtonPress} />
            }
            testID="VOLUME INPUT TEST"
          />
        }
        middle={
          <View style={styles.middle}>
            <Text size={TextSize.size12}>{volume}</Text>
          </View>
        }
        right={
          <QuantityField
            {...getFieldProps(QuantityType.Amount)}
            aria-label={homeCurrency}
            value={numberOrUndefined(amountValue)}
            precision={2}
            max={MAX_PRICE}
            testID="AMOUNT INPUT TEST"
          />
        }
      />
      {showBottomInfo && (
        <TwoFieldRow
          left={
            <Info label={`${lang('reserved').toUpperCase()} ${currency}`} testID="TEST ITEM 01">
              {formatBalance(reservedCoins)}
            </Info>
          }
          middle={<TransparentDummyText $size={12}>{volume}</TransparentDummyText>}
          right={
            <Info label={`${lang(isBuying ? 'free_equity' : 'free').toUpperCase()} ${currency}`} testID="TEST ITEM 02">
              {formatBalance(freeCoins)}
            </Info>
          }
        />
      )}
    </View>
  );
}

/** Invisible text that makes a column as wide as the same text in another row. */
const HiddenText = styled.Text<{ $size: number }>`
  color: transparent;
  font-size: ${({ $size }) => $size}px;
  text-transform: uppercase;
`;
export const TransparentDummyText = (props: { $size: number; children: ReactNode }) => (
  <HiddenText {...props} aria-hidden />
);

type TwoFieldRowProps = Record<'left' | 'middle' | 'right', ReactNode> & { style?: ViewStyle };

const TwoFieldRow = ({ left, middle, right, style }: TwoFieldRowProps) => (
  <View style={[styles.row, style]}>
    <View style={styles.side}>{left}</View>
    {middle}
    <View style={styles.side}>{right}</View>
  </View>
);

type QuantityFieldProps = {
  'aria-label': string;
  value?: number;
  message: string;
  isFocused: boolean;
  showsMessage: boolean;
  /** Whether either of the two fields is invalid. Both fields are then marked as invalid. */
  hasError: boolean;
  disabled: boolean;
  precision: number;
  max: number;
  placeholder?: string;
  slotLeft?: ReactNode;
  onChange: (value: number | undefined) => void;
  onFocus: () => void;
  onBlur: () => void;
  testID: string;
};

/**
 * Field for the number of coins or their value. Its message is shown below the field, so that the user's holding above
 * stays visible.
 */
const QuantityField = ({ message, isFocused, showsMessage, hasError, ...field }: QuantityFieldProps) => (
  <Input
    {...field}
    maxFontSizeMultiplier={useInputRowFontScale()}
    // Keeps the font small on narrow phones, because the volume has eight decimals.
    nativeZoomFont={useIsNarrowScreen() ? false : undefined}
    type={InputType.Number}
    size={InputSize.Medium}
    min={0}
    status={hasError ? InputStatus.Invalid : isFocused ? InputStatus.Active : InputStatus.Default}
    supportingText={showsMessage ? message : undefined}
  />
);

const Info = ({ label, testID, children }: { label: string; testID: string; children: string }) => (
  <View>
    <Text size={TextSize.size10} variant={TextVariant.Secondary}>
      {label}
    </Text>
    <Text size={TextSize.size13} testID={testID}>
      {children}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 4 },
  /** Aligned at the top, because either field may have a message below it. */
  fields: { alignItems: 'flex-start' },
  middle: { height: 40, justifyContent: 'center' },
  side: { flex: 1, minWidth: 0 },
  estimate: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 4 },
});
