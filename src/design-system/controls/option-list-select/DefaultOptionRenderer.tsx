import { StyleSheet, View } from 'react-native';
import { getInertProps } from '../../display/getInertProps';
import { TextSize } from '../../foundations/text/enumerations';
import { Text } from '../../foundations/text/Text';
import { GridBasis } from '../../foundations/theme/grid';
import { Checkbox } from '../checkbox/Checkbox';

export interface DefaultOptionRendererProps {
  option: { label: string; disabled?: boolean };
  isChecked: boolean;
  isMultiSelect: boolean;
}

/**
 * Option label, with a checkbox in multi-select lists. The checkbox is only visual, because the row handles presses.
 */
export function DefaultOptionRenderer({ option, isChecked, isMultiSelect }: DefaultOptionRendererProps) {
  if (!isMultiSelect)
    return (
      <View style={styles.text}>
        <Text size={TextSize.size14}>{option.label}</Text>
      </View>
    );
  return (
    <View {...getInertProps(true)} pointerEvents="none" style={styles.checkbox}>
      <Checkbox value={isChecked} label={option.label} disabled={option.disabled} />
    </View>
  );
}

const styles = StyleSheet.create({
  text: { width: '100%', paddingHorizontal: GridBasis },
  checkbox: { width: '100%', height: 16, paddingHorizontal: GridBasis },
});
