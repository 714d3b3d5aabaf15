import { StyleSheet, View } from 'react-native';
import { TextSize, TextVariant, TextWeight } from '../../foundations/text/enumerations';
import { Text } from '../../foundations/text/Text';
import { GridBasis } from '../../foundations/theme/grid';

export interface SectionHeaderProps {
  label?: string;
}

export function SectionHeader({ label }: SectionHeaderProps) {
  return (
    <View style={styles.header}>
      {!!label && (
        <Text size={TextSize.size12} weight={TextWeight.Light} variant={TextVariant.Tertiary}>
          {label.toUpperCase()}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    paddingTop: 2 * GridBasis,
    paddingHorizontal: 2 * GridBasis,
    paddingBottom: 0.5 * GridBasis,
    marginBottom: 0.5 * GridBasis,
  },
});
