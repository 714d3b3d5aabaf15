import { Button, ButtonSize, ButtonType, IconName, IconPosition, useLocale } from '~/design-system';

/** Shown at the end of a locked row. `useOpenApplicationPage` returns its press handler. */
export function UnlockButton({ onPress }: { onPress: () => void }) {
  const { lang } = useLocale();
  return (
    <Button
      type={ButtonType.Tertiary}
      size={ButtonSize.Small}
      title={lang('unlock_now').toUpperCase()}
      icon={IconName.UpRightArrow}
      iconPosition={IconPosition.Right}
      fit
      onPress={onPress}
    />
  );
}
