import { Pressable, StyleSheet, View } from 'react-native';
import { Button } from '../../controls/button/Button';
import { ButtonSize, ButtonType } from '../../controls/button/enumerations';
import { IconName } from '../../foundations/icons/IconName';
import { TextSize, TextWeight } from '../../foundations/text/enumerations';
import { Text } from '../../foundations/text/Text';
import { GridBasis } from '../../foundations/theme/grid';
import { useWindowSize } from '../../foundations/theme/useWindowSize';
import { ThemeZone } from '../../foundations/theme/zones';

export interface SubMenuHeaderProps {
  label?: string;
  /** Called to go back one level. */
  onBack?: () => void;
  /** Called to close the menu. */
  onClose?: () => void;
}

export function SubMenuHeader({ label, onBack, onClose }: SubMenuHeaderProps) {
  const { width } = useWindowSize();
  const size = width <= ThemeZone.sizes.medium ? ButtonSize.Medium : ButtonSize.Small;
  return (
    <View style={[styles.header, onBack && styles.withBack]}>
      <Pressable tabIndex={-1} accessible={false} disabled={!onBack} onPress={onBack} style={styles.title}>
        {onBack && <Button type={ButtonType.Transparent} size={size} icon={IconName.ChevronLeft} onPress={onBack} />}
        <View style={[styles.label, onBack && styles.labelAfterBack]}>
          <Text size={TextSize.size16} weight={TextWeight.SemiBold} lineHeight={1.5}>
            {label}
          </Text>
        </View>
      </Pressable>
      {onClose && <Button type={ButtonType.Transparent} size={size} icon={IconName.Close} onPress={onClose} />}
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingLeft: 2 * GridBasis,
    paddingRight: 1.25 * GridBasis,
  },
  withBack: { paddingLeft: 1.25 * GridBasis },
  title: { flex: 1, flexDirection: 'row', alignItems: 'center', height: 8 * GridBasis, paddingRight: GridBasis },
  label: { flexShrink: 1, justifyContent: 'center' },
  labelAfterBack: { paddingLeft: 0.75 * GridBasis },
});
