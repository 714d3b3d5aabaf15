import { Pressable } from 'react-native';
import { Icon, IconName, IconSize, useLocale } from '~/design-system';
import { useLeave } from './leaveRoute';

/** The cross of a header: closes its screen, or does what it is told. */
export function HeaderRightButton({ onPress }: { onPress?: () => void }) {
  const { lang } = useLocale();
  const leave = useLeave();
  return (
    <Pressable role="button" aria-label={lang('close')} hitSlop={8} onPress={onPress ?? leave}>
      <Icon name={IconName.Close} size={IconSize.Medium} />
    </Pressable>
  );
}
