/*
 * Neutral notice with an info icon beside a text on a coloured background. It holds no state and
 * has no close button.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GridBasis, Icon, IconName, Text, TextSize, TextVariant, useTheme } from '~/design-system/hub';

/**
 * Accepts nodes rather than just strings, so that a translated sentence can contain a pressable
 * link.
 */
export function WarningBanner({ title }: { title: ReactNode }) {
  const { colors } = useTheme();
  return (
    <View style={[styles.row, { backgroundColor: colors.fieldPrimary }]}>
      <Icon name={IconName.Info2} size={20} color={colors.fontSecondary} />
      <View style={styles.title}>
        <Text size={TextSize.size13} variant={TextVariant.Secondary}>
          {title}
        </Text>
      </View>
    </View>
  );
}

/**
 * The title may shrink below its 90% width, which leaves room for the icon and gap on narrow
 * screens.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    width: '100%',
    gap: (2 / 3) * GridBasis,
    padding: GridBasis,
    borderRadius: GridBasis / 2,
  },
  title: { width: '90%', flexShrink: 1 },
});
