/*
 * Displays one password criterion as a pill whose icon and colours depend on whether it is met,
 * missing or still open. Three flags are reduced to one state, which picks a row of `pillStyles`,
 * while the accessible checked state follows `value` alone.
 */
import { StyleSheet, View } from 'react-native';
import { GridBasis, Icon, IconName, Text, TextSize, TextVariant, useTheme } from '~/design-system/hub';

type Props = {
  label: string;
  /** Whether the password meets this criterion. */
  value: boolean;
  /** Whether the password already meets enough criteria. If so, this criterion isn't shown as missing. */
  validPassword: boolean;
  touched: boolean;
};

export function ValidationPill({ label, value, validPassword, touched }: Props) {
  const { colors } = useTheme();
  // With `value` and `validPassword` false and `touched` true, the state is "missing". If
  // `validPassword` is true or `touched` is false, the same unmet criterion stays "open".
  const isMissing = !value && !validPassword && touched;
  const state = (value && 'met') || (isMissing && 'missing') || 'open';
  const { icon, color, variant } = pillStyles[state];
  return (
    <View
      role="checkbox"
      aria-checked={value}
      aria-readonly
      aria-label={label}
      accessible
      // Not focusable, because it isn't interactive.
      tabIndex={-1}
      style={[styles.pill, { borderColor: colors.borderPrimary }]}
    >
      {icon && color && <Icon name={icon} size={20} color={colors[color]} />}
      <Text size={TextSize.size13} variant={variant}>
        {label}
      </Text>
    </View>
  );
}

/**
 * The colours are keys that are looked up in the theme at render time, and `as const` keeps them
 * literal for that lookup. `open` has no icon or colour, so just the label is shown.
 */
const pillStyles = {
  met: { icon: IconName.Checkmark, color: 'interactiveSuccess', variant: TextVariant.Success },
  missing: { icon: IconName.Close, color: 'interactiveError', variant: TextVariant.Error },
  open: { icon: undefined, color: undefined, variant: TextVariant.Primary },
} as const;

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 24,
    paddingHorizontal: GridBasis / 2,
    borderWidth: 1,
    borderRadius: 4,
  },
});
