import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TextSize, TextVariant } from '../../foundations/text/enumerations';
import { Text } from '../../foundations/text/Text';
import { GridBasis } from '../../foundations/theme/grid';

export interface LabelProps {
  children?: ReactNode;
  disabled?: boolean;
  /** Displayed directly after the caption. */
  slotLeft?: ReactNode;
  /** Displayed at the end of the line. */
  slotRight?: ReactNode;
  testID?: string;
}

/** Caption above a control. The control still needs its own accessible name. */
export function Label({ children, disabled = false, slotLeft, slotRight, testID = 'label' }: LabelProps) {
  return (
    <View testID={testID} style={styles.row}>
      <Text
        size={TextSize.size14}
        lineHeight={1.42857}
        variant={disabled ? TextVariant.Disabled : TextVariant.Secondary}
        aria-disabled={disabled}
        style={styles.caption}
      >
        {children}
      </Text>
      {slotLeft}
      {slotRight && <View style={styles.slotRight}>{slotRight}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: GridBasis / 2, paddingBottom: GridBasis },
  caption: { flexShrink: 1 },
  slotRight: { flexDirection: 'row', gap: GridBasis / 2, marginLeft: 'auto' },
});
