/*
 * Lays out a selector's title and an icon button in one row that can wrap. The button's colors and
 * text style follow isDisabled, and the division's one-step setting changes the spacing above the
 * row.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { GridBasis, Icon, IconName, Text, TextSize, TextVariant, TextWeight, useTheme } from '~/design-system/funding';
import { useDivisionConfig } from '../../core/user/DivisionConfigProvider';
import { commonTextStyles } from './commonTextStyles';

type Props = {
  title: string;
  buttonText: string;
  onButtonPress: () => void;
  buttonIconName?: IconName;
  isDisabled?: boolean;
};

/** Selector title with a button that adds an option. */
export function SelectorHeader({
  title,
  buttonText,
  onButtonPress,
  buttonIconName = IconName.Plus,
  isDisabled = false,
}: Props) {
  const { colors } = useTheme();
  // Stays undefined if there is no division config, and the row then keeps its normal top margin.
  const isOneStep = useDivisionConfig()?.oneStepDepositFlow;
  return (
    <View style={[styles.row, isOneStep && styles.oneStep]}>
      <Text {...commonTextStyles.label}>{title}</Text>
      <Pressable
        role="button"
        aria-disabled={isDisabled}
        disabled={isDisabled}
        hitSlop={12}
        onPress={onButtonPress}
        style={styles.button}
      >
        <Icon name={buttonIconName} size={18} color={isDisabled ? colors.iconDisabled : colors.interactivePrimary} />
        <Text {...(isDisabled ? titleVariants.disabled : titleVariants.default)} style={styles.shrinking}>
          {buttonText}
        </Text>
      </Pressable>
    </View>
  );
}

/**
 * Spread into the button's Text as a whole, so the disabled state changes size and weight as well
 * as color.
 */
const titleVariants = {
  default: { size: TextSize.size14, weight: TextWeight.SemiBold, variant: TextVariant.Info },
  disabled: { size: TextSize.size13, weight: TextWeight.Medium, variant: TextVariant.Disabled },
};

/**
 * In the style array, oneStep comes after row, so its marginTop of 0 overrides the top half of
 * marginVertical while the bottom margin stays. The shrink settings on button and text let a long
 * label give way.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    alignItems: 'center',
    columnGap: GridBasis,
    marginVertical: GridBasis,
  },
  oneStep: { marginTop: 0 },
  button: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: GridBasis / 2 },
  shrinking: { flexShrink: 1 },
});
