import { StyleSheet, View } from 'react-native';
import { Button } from '../../controls/button/Button';
import { ButtonSize, ButtonType, type IconPosition } from '../../controls/button/enumerations';
import { type IconName } from '../../foundations/icons/IconName';
import { GridBasis } from '../../foundations/theme/grid';
import { useTheme } from '../../foundations/theme/useTheme';
import { ModalLayoutDirection, ModalSize } from './enumerations';

export interface ModalFooterButton {
  title: string;
  onPress: () => void;
  /** Defaults to `Primary`. */
  type?: ButtonType;
  icon?: IconName;
  iconPosition?: IconPosition;
}

export interface FooterProps {
  buttons: readonly ModalFooterButton[];
  direction: ModalLayoutDirection;
  size: ModalSize;
}

/** Modal buttons in a column or a right-aligned row. A third button in a row is on the left. */
export function Footer({ buttons, direction, size }: FooterProps) {
  const { colors } = useTheme();
  const isRow = direction === ModalLayoutDirection.Horizontal;
  const isShared = isRow && buttons.length === 2 && (size === ModalSize.Small || size === ModalSize.Medium);
  return (
    <View style={[styles.footer, isRow && styles.row, { backgroundColor: colors.backgroundPrimary }]}>
      {buttons.map(({ type = ButtonType.Primary, ...button }, index) => (
        <View key={index} style={[isRow && index === 2 && styles.third, isShared && styles.shared]}>
          <Button {...button} type={type} size={ButtonSize.Large} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { gap: GridBasis, padding: 2 * GridBasis, borderRadius: 4 },
  row: { flexDirection: 'row-reverse', alignItems: 'center' },
  third: { marginRight: 'auto' },
  shared: { flex: 1 },
});
