import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GridBasis, Text, TextSize, TextWeight, useTheme } from '~/design-system/funding';

type Props = { number: number; children: ReactNode };

export function NumberedStep({ number, children }: Props) {
  const { colors } = useTheme();
  return (
    <View style={styles.row}>
      <View style={[styles.badge, { backgroundColor: colors.fieldPrimary }]}>
        <Text size={TextSize.size12} weight={TextWeight.Bold}>
          {number}
        </Text>
      </View>
      <View style={styles.text}>
        <Text size={TextSize.size14}>{children}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: GridBasis },
  badge: { width: 24, height: 24, borderRadius: 12, alignItems: 'center', justifyContent: 'center' },
  text: { flex: 1 },
});
