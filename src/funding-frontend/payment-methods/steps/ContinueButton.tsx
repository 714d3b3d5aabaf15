/*
 * Renders the primary button that leads on from a payment step; the caller decides when it is
 * disabled. The translated label is upper-cased here, so the shared message keeps its own case.
 */
import { useLocale } from '~/design-system';
import { Button, ButtonSize, ButtonType } from '~/design-system/funding';
import { commonMessages } from '../../core/locales/commonMessages';

type Props = { disabled: boolean; onPress: () => void; testID?: string };

export function ContinueButton({ disabled, onPress, testID }: Props) {
  const { lang } = useLocale();
  return (
    <Button
      type={ButtonType.Primary}
      size={ButtonSize.Medium}
      title={lang(commonMessages.continue).toUpperCase()}
      disabled={disabled}
      onPress={onPress}
      testID={testID}
    />
  );
}
