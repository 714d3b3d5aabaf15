import { StyleSheet, View } from 'react-native';
import { TextAlign, TextSize, TextVariant } from '../../foundations/text/enumerations';
import { Text } from '../../foundations/text/Text';
import { GridBasis } from '../../foundations/theme/grid';

type Props = {
  label: string;
  value: string;
  /** What the figure refers to. */
  note?: string;
};

/** A figure with its name at the left. */
export const FigureLine = ({ label, value, note }: Props) => (
  <View style={styles.line}>
    <Text size={TextSize.size12} style={styles.label}>
      {label}
    </Text>
    <View style={styles.value}>
      <Text size={TextSize.size12} align={TextAlign.Right}>
        {value}
      </Text>
      {note !== undefined && (
        <Text size={TextSize.size12} align={TextAlign.Right} variant={TextVariant.Secondary}>
          {note}
        </Text>
      )}
    </View>
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: 2 * GridBasis, paddingVertical: 0.5 * GridBasis },
  label: { flexShrink: 1 },
  value: { flexShrink: 0, maxWidth: '65%' },
});
