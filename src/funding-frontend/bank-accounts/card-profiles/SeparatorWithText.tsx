import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis, Text, TextAlign, TextSize, TextTransform, TextWeight, useTheme } from '~/design-system/funding';
import { SeparatorWithTextMessages } from './cardScanMessages';

export function SeparatorWithText() {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const line = <View style={[styles.line, { backgroundColor: colors.borderDark }]} />;
  return (
    <View style={styles.row}>
      {line}
      <Text
        size={TextSize.size12}
        weight={TextWeight.Medium}
        align={TextAlign.Center}
        transform={TextTransform.Uppercase}
      >
        {lang(SeparatorWithTextMessages.separatorText)}
      </Text>
      {line}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: GridBasis },
  line: { flex: 1, height: 1 },
});
