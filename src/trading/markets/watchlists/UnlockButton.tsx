import { Button, ButtonSize, ButtonType, IconName, IconPosition, useLocale } from '~/design-system';

/** Button at the end of a row with locked instruments. `useOpenApplicationPage` returns its press handler. */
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
