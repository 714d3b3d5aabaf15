import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../controls/button/Button';
import { ButtonSize, ButtonType } from '../../controls/button/enumerations';
import { IconName } from '../../foundations/icons/IconName';
import { useTheme } from '../../foundations/theme/useTheme';

export interface ModalHeaderProps {
  slotLeft?: ReactNode;
  slotRight?: ReactNode;
  onBack?: () => void;
  onInfo?: () => void;
}

/** Row with a modal's back and info buttons. If either slot is set, neither button is displayed. */
export function ModalHeader({ slotLeft, slotRight, onBack, onInfo }: ModalHeaderProps) {
  const { colors } = useTheme();
  const hasSlots = !!slotLeft || !!slotRight;
  const left =
    slotLeft ||
    (!hasSlots && onBack && (
      <Button type={ButtonType.Transparent} size={ButtonSize.Small} icon={IconName.ChevronLeft} onPress={onBack} />
    ));
  const right =
    slotRight ||
    (!hasSlots && onInfo && (
      <Button
        type={ButtonType.Tertiary}
        size={ButtonSize.Small}
        icon={IconName.Info}
        iconColor={colors.interactivePrimary}
        onPress={onInfo}
      />
    ));
  return (
    <View style={[styles.row, !left && styles.atEnd]}>
      {left && <View style={styles.group}>{left}</View>}
      {right && <View style={styles.group}>{right}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexGrow: 1,
    flexShrink: 1,
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 4,
  },
  atEnd: { justifyContent: 'flex-end' },
  group: { flexDirection: 'row', alignItems: 'center' },
});
