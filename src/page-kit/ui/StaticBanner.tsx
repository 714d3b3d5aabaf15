import { StyleSheet, View } from 'react-native';
import { GridBasis, Icon, IconName, Text, TextSize, TextVariant, useTheme } from '~/design-system/funding-ui-kit';
import { useResponsive } from './useResponsive';

/** Short notice with an info icon. */
export function StaticBanner({ title }: { title: string }) {
  const { colors } = useTheme();
  const size = useResponsive().isSmallOrLess ? TextSize.size12 : TextSize.size13;
  return (
    <View style={[styles.banner, { backgroundColor: colors.fieldPrimary }]}>
      <Icon name={IconName.Info2} size={20} color={colors.fontSecondary} />
      <Text size={size} variant={TextVariant.Secondary} style={styles.title}>
        {title}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: GridBasis,
    width: '100%',
    padding: GridBasis,
    borderRadius: 0.5 * GridBasis,
  },
  title: { maxWidth: '90%' },
});
