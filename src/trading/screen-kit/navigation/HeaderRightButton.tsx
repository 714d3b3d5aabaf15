import { Platform, Pressable } from 'react-native';
import { Icon, IconName, IconSize, useContentColumnInset, useLocale } from '~/design-system';
import { useCloseScreen } from './removeRoute';

/** Close button in a header. Closes the screen unless `onPress` is given. */
export function HeaderRightButton({ onPress }: { onPress?: () => void }) {
  const { lang } = useLocale();
  const closeScreen = useCloseScreen();
  const inset = useContentColumnInset();
  return (
    // In browsers, `hitSlop` has no effect, and the header has no padding at the edge.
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
