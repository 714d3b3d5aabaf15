import { Platform, Pressable, StyleSheet } from 'react-native';
import { Icon, IconName, IconSize, useLocale } from '~/design-system';
import { useLeave } from './leaveRoute';

/** The cross of a header: closes its screen, or does what it is told. */
export function HeaderRightButton({ onPress }: { onPress?: () => void }) {
  const { lang } = useLocale();
  const leave = useLeave();
  return (
    <Pressable role="button" aria-label={lang('close')} hitSlop={8} onPress={onPress ?? leave} style={styles.button}>
      <Icon name={IconName.Close} size={IconSize.Medium} />
    </Pressable>
  );
}

// A browser knows no `hitSlop`, and its header keeps no distance from the edge.
const styles = StyleSheet.create({ button: Platform.OS === 'web' ? { padding: 10, marginRight: 6 } : {} });
