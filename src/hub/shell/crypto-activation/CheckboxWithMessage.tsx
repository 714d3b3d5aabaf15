import { type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import {
  getKeyPressProps,
  GridBasis,
  Icon,
  IconName,
  IconSize,
  Text,
  TextSize,
  TextVariant,
  useTheme,
} from '~/design-system/hub';

type Props = {
  label: ReactNode;
  /** Accessibility label. */
  name: string;
  required?: boolean;
  checked: boolean;
  onCheck: (checked: boolean) => void;
  /** Called when the user ticks the checkbox, but not when they clear it. */
  onPress?: () => void;
};

/** Checkbox for a statement that the user has to accept. Pressing anywhere in the row toggles it. */
export function CheckboxWithMessage({ label, name, required = false, checked, onCheck, onPress }: Props) {
  const { colors } = useTheme();
  const press = () => {
    onCheck(!checked);
    if (!checked) onPress?.();
  };
  return (
    // The row only enlarges the hit area. It can't have the checkbox role, because the label may contain a link.
    <Pressable
      accessible={false}
      tabIndex={-1}
      onPress={press}
      style={({ pressed }) => [styles.row, { borderColor: colors.borderSecondary }, pressed && styles.pressed]}
    >
      <Pressable
        {...getKeyPressProps(' ', press)}
        role="checkbox"
        aria-checked={checked}
        aria-label={name}
        hitSlop={8}
        onPress={press}
      >
        <Icon
          name={checked ? IconName.CheckboxChecked : IconName.CheckboxUnchecked}
          size={IconSize.Large}
          color={checked ? colors.interactivePrimary : colors.iconSecondary}
        />
      </Pressable>
      {required && (
        <Text size={TextSize.size14} variant={TextVariant.Error}>
          {' *'}
        </Text>
      )}
      <View style={styles.label}>
        <Text size={TextSize.size14}>{label}</Text>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: GridBasis / 2,
    width: '100%',
    marginTop: GridBasis,
    padding: GridBasis,
    borderWidth: 1,
    borderRadius: 4,
  },
  pressed: { opacity: 0.3 },
  label: { flex: 1, maxWidth: '90%' },
});
