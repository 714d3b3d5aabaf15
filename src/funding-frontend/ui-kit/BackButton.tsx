/*
 * Renders a secondary button with the translated "back" label in capitals, and leaves the action
 * and the disabled state to the caller.
 */
import { useLocale } from '~/design-system';
import { Button, ButtonSize, ButtonType } from '~/design-system/funding-ui-kit';
import { message } from '../translations';

type Props = { onPress: () => void; disabled?: boolean; testID?: string };

/**
 * Pass a `testID` where two of these buttons can be on screen together.
 */
export function BackButton({ onPress, disabled, testID = 'backButton' }: Props) {
  const { lang } = useLocale();
  return (
    <Button
      type={ButtonType.Secondary}
      size={ButtonSize.Medium}
      title={lang(message('common.back')).toUpperCase()}
      disabled={disabled}
      onPress={onPress}
      testID={testID}
    />
  );
}
