import { StyleSheet, View } from 'react-native';
import { GridBasis, Text, TextAlign, TextSize, TextVariant, useLocale, useTheme } from '~/design-system';

/** Tells users that the screen shows sample data instead of market data. */
export function SampleDataBanner() {
  const { backgroundTertiary } = useTheme().colors;
  return (
    <View role="note" style={[styles.line, { backgroundColor: backgroundTertiary }]}>
      <Text size={TextSize.size12} variant={TextVariant.Secondary} align={TextAlign.Center}>
        {useLocale().lang('sample_figures')}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ line: { paddingVertical: GridBasis, paddingHorizontal: 2 * GridBasis } });
