import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GridBasis, Text, TextSize, TextWeight, useTheme } from '~/design-system/funding';

type Props = { title: string; width: string; zIndex?: number; children: ReactNode };

export function LabelledFilter({ title, width, zIndex, children }: Props) {
  const { colors } = useTheme();
  return (
    <View style={{ width: width as `${number}%`, zIndex }}>
      <Text size={TextSize.size14} weight={TextWeight.Medium} style={styles.title}>
        {title}
      </Text>
      <View style={[styles.box, { backgroundColor: colors.backgroundPrimary }]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({ title: { marginBottom: GridBasis }, box: { borderRadius: 4 } });
