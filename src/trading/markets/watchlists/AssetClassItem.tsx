import { type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { GridBasis, Icon, type IconName, IconSize, Text, TextSize, TextVariant, TextWeight } from '~/design-system';

const ICON_SLOT_SIZE = 32;

export interface AssetClassItemProps {
  title: string;
  icon?: IconName;
  description?: string;
  onPress: () => void;
  /** Rendered inside the row's button, at its end. */
  rightElement?: ReactNode;
  /** Separate control at the end of the row, outside its button. */
  action?: ReactNode;
}

/** Selectable row for a group of instruments. */
export const AssetClassItem = ({ title, icon, description, onPress, rightElement, action }: AssetClassItemProps) => (
  <View style={styles.row}>
    <Pressable role="button" onPress={onPress} style={({ pressed }) => [styles.choice, pressed && styles.pressed]}>
      {/* Reserves space even without an icon, so that all titles are aligned. */}
      <View style={styles.icon}>{icon && <Icon name={icon} size={IconSize.Large} />}</View>
      <View style={styles.labels}>
        <Text size={TextSize.size15} weight={TextWeight.Medium} numberOfLines={1}>
          {title}
        </Text>
        {!!description && (
          <Text size={TextSize.size11} variant={TextVariant.Secondary} numberOfLines={1}>
            {description}
          </Text>
        )}
      </View>
      {rightElement}
    </Pressable>
    {action && <View>{action}</View>}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: GridBasis, paddingHorizontal: 2 * GridBasis },
  choice: { flex: 1, minWidth: 0, minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 1.5 * GridBasis },
  pressed: { opacity: 0.4 },
  icon: {
    width: ICON_SLOT_SIZE,
    height: ICON_SLOT_SIZE,
    borderRadius: ICON_SLOT_SIZE / 2,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
  labels: { flex: 1, minWidth: 0 },
});
