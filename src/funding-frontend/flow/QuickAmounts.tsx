import { Pressable, StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  formatCurrencyNumber,
  GridBasis,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
  useHover,
  useTheme,
} from '~/design-system/funding';
import { getPressedProps } from '~/platform/getPressedProps';

type Props = {
  options: readonly number[];
  currency: string;
  value?: number;
  /** Maximum amount. Buttons with larger amounts are hidden. */
  limit?: number;
  disabled?: boolean;
  onChange: (amount: number) => void;
  /** Defaults to a localised currency amount. */
  format?: (amount: number) => string;
};

/** Buttons with predefined amounts. */
export const QuickAmounts = ({ options, limit = Infinity, value, ...common }: Props) => (
  <View style={styles.row}>
    {options
      .filter((amount) => amount <= limit)
      .map((amount) => (
        <QuickAmountButton key={amount} {...common} amount={amount} isChosen={amount === value} />
      ))}
  </View>
);

type QuickAmountButtonProps = Pick<Props, 'currency' | 'disabled' | 'onChange' | 'format'> & {
  amount: number;
  isChosen: boolean;
};

function QuickAmountButton({ amount, isChosen, currency, disabled, onChange, format }: QuickAmountButtonProps) {
  const { locale } = useLocale();
  const { colors } = useTheme();
  const { isHovered, hoverRef } = useHover();
  const idleBackground = isHovered ? colors.interactiveSecondaryHover : colors.interactiveSecondary;
  return (
    <Pressable
      ref={hoverRef}
      role="button"
      {...getPressedProps(isChosen)}
      disabled={disabled}
      hitSlop={6}
      onPress={() => onChange(amount)}
      style={[styles.pill, { backgroundColor: isChosen ? colors.interactivePrimary : idleBackground }]}
    >
      <Text
        size={TextSize.size12}
        weight={TextWeight.SemiBold}
        variant={isChosen ? TextVariant.LightInversed : TextVariant.Primary}
      >
        {format?.(amount) ?? formatCurrencyNumber(amount, { currencyCode: currency, locale, showCurrencySign: true })}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: GridBasis },
  pill: { minHeight: 32, justifyContent: 'center', borderRadius: 16, paddingHorizontal: 1.5 * GridBasis },
});
