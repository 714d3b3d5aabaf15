/*
 * Shows a label and its value on one row, with an automatic left margin pushing the value to the
 * right edge. If they don't fit together, the value wraps and stays right-aligned.
 */
import { StyleSheet, View } from 'react-native';
import { GridBasis, Text, TextSize, TextVariant } from '~/design-system';

export const ModalDrawerContentRowItem = ({ label, value }: { label: string; value: string }) => (
  <View style={styles.row}>
    <Text size={TextSize.size14} variant={TextVariant.Secondary}>
      {label}
    </Text>
    <Text size={TextSize.size14} style={styles.value}>
      {value}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: GridBasis, width: '100%' },
  value: { marginLeft: 'auto' },
});
