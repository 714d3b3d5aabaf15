import { Platform, Pressable } from 'react-native';
import { Icon, IconName, IconSize, useContentColumnInset, useLocale } from '~/design-system';
import { useCloseScreen } from './removeRoute';

/** Close button for a header. If `onPress` is omitted, it closes the screen. */
export function HeaderRightButton({ onPress }: { onPress?: () => void }) {
  const { lang } = useLocale();
  const closeScreen = useCloseScreen();
  const inset = useContentColumnInset();
  return (
    // Browsers ignore `hitSlop`, so the padding enlarges the hit area there.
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
