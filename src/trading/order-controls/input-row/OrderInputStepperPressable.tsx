import { Pressable, StyleSheet, View } from 'react-native';
import { Icon, type IconName, IconSize, type ThemeDefinition } from '~/design-system';

type Props = {
  /** Action and field name, for example "Increase Volume". */
  'aria-label': string;
  disabled: boolean;
  iconName: IconName;
  iconColor: string;
  onPress: () => void;
  onPressIn: () => void;
  onPressOut: () => void;
};

export function OrderInputStepperPressable({ disabled, iconName, iconColor, ...press }: Props) {
  return (
    <View style={styles.target}>
      <Pressable
        {...press}
        role="button"
        aria-disabled={disabled}
        disabled={disabled}
        style={[styles.pressable, { opacity: disabled ? 0.4 : 1 }]}
      >
        <Icon name={iconName} size={IconSize.Medium} color={iconColor} />
      </Pressable>
    </View>
  );
}

export const getOrderStepperIconColor = (
  { fontDisabled, fontPrimary }: Pick<ThemeDefinition['colors'], 'fontDisabled' | 'fontPrimary'>,
  disabled: boolean,
) => (disabled ? fontDisabled : fontPrimary);

const MIN_TOUCH_SIZE_PX = 44;

const styles = StyleSheet.create({
  target: { minWidth: MIN_TOUCH_SIZE_PX, minHeight: MIN_TOUCH_SIZE_PX, flexShrink: 0 },
  pressable: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', userSelect: 'none' },
});
