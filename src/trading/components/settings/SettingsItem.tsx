/*
 * Renders a settings row with texts on the left and optional controls and an icon on the right.
 * SettingsItem arranges the content, and SettingsItemWrapper provides the background and decides
 * whether the row is a button. The wrapper is exported, so rows with other content can have the
 * same height and press effect.
 */
import { type ReactNode } from 'react';
import { Platform, Pressable, StyleSheet, View } from 'react-native';
import { Color, Divider, GridBasis, Icon, type IconName, Text, TextSize, TextVariant, useTheme } from '~/design-system';

/** Horizontal alignment of a row's title and subtitle. */
export const SettingsItemSpacing = { Start: 'flex-start', SpaceBetween: 'space-between' } as const;
/**
 * Has the same name as the constant, so one import provides both the values and their type.
 */
export type SettingsItemSpacing = (typeof SettingsItemSpacing)[keyof typeof SettingsItemSpacing];

export type SettingsItemProps = {
  title: string;
  subtitle?: string;
  icon?: IconName;
  /** Shown before the icon, for example a switch. */
  children?: ReactNode;
  /** If omitted, the row can't be pressed. */
  onPress?: () => void;
  /** Whether to show a divider below the row. */
  divider?: boolean;
  textVariant?: TextVariant;
  /**
   * SpaceBetween moves the subtitle to the right edge of the text area. It has no visible effect
   * on a title alone, which stays at the start.
   */
  spacing?: SettingsItemSpacing;
};

export function SettingsItem({
  title,
  subtitle,
  icon,
  children,
  onPress,
  divider = false,
  textVariant = TextVariant.Primary,
  spacing = SettingsItemSpacing.Start,
}: SettingsItemProps) {
  return (
    <>
      <SettingsItemWrapper onPress={onPress}>
        <View style={[styles.texts, { justifyContent: spacing }]}>
          <Text size={TextSize.size14} variant={textVariant}>
            {title}
          </Text>
          {!!subtitle && (
            <Text size={TextSize.size14} variant={TextVariant.Secondary}>
              {subtitle}
            </Text>
          )}
        </View>
        <View style={styles.end}>
          {children}
          {icon && <Icon name={icon} color={Color.greyBlue500} />}
        </View>
      </SettingsItemWrapper>
      {divider && <Divider />}
    </>
  );
}

/**
 * Without `onPress`, the row is a plain view, so it has neither the button role nor the pressed
 * style.
 */
export function SettingsItemWrapper({ onPress, children }: { onPress?: () => void; children?: ReactNode }) {
  const { backgroundPrimary } = useTheme().colors;
  const style = [styles.row, { backgroundColor: backgroundPrimary }];
  if (!onPress) return <View style={style}>{children}</View>;
  return (
    <Pressable role="button" onPress={onPress} style={({ pressed }) => [style, pressed && styles.pressed]}>
      {children}
    </Pressable>
  );
}

/**
 * The height is fixed at 6 grid units on iOS and 7 elsewhere, so taller content doesn't stretch
 * the row. `flex: 1` gives the texts all the width that the controls leave, which is the space
 * that `spacing` distributes.
 */
const styles = StyleSheet.create({
  row: {
    width: '100%',
    height: (Platform.OS === 'ios' ? 6 : 7) * GridBasis,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  pressed: { opacity: 0.6 },
  texts: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: GridBasis, marginLeft: GridBasis },
  end: { flexDirection: 'row', alignItems: 'center', gap: GridBasis, marginHorizontal: GridBasis },
});
