import { Platform, Pressable } from 'react-native';
import { Icon, IconName, IconSize, useContentColumnInset, useLocale } from '~/design-system';
import { useCloseScreen } from './removeRoute';

/** The cross of a header: closes its screen, or does what it is told. */
export function HeaderRightButton({ onPress }: { onPress?: () => void }) {
  const { lang } = useLocale();
  const closeScreen = useCloseScreen();
  const inset = useContentColumnInset();
  return (
    // A browser knows no `hitSlop`, and its header keeps no distance from the edge.
    <Pressable
      role="button"
      aria-label={lang('close')}
      hitSlop={8}
      onPress={onPress ?? closeScreen}
      style={Platform.OS === 'web' && { padding: 10, marginRight: 6 + inset }}
    >
      <Icon name={IconName.Close} size={IconSize.Medium} />
    </Pressable>
  );
}
