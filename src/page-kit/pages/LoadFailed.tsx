import { StyleSheet } from 'react-native';
import { shieldAgainstDoubleTap, useLocale } from '~/design-system';
import { Button, ButtonSize, ButtonType, GridBasis, Text, TextAlign, TextVariant } from '~/design-system/funding';
import { LiveRegion } from '~/platform/LiveRegion';
import { useErrorDisplay } from './ErrorHandlingContext';
import { sharedMessages } from '../locales/sharedMessages';

/** Error message with a "Try again" button, for content that couldn't be loaded. */
export function LoadFailed({ onRetry }: { onRetry: () => void }) {
  const { lang } = useLocale();
  const { removeErrorMessages } = useErrorDisplay();
  const retry = () => {
    // Prevents an accidental second tap on the loaded content, which may appear in the same position.
    shieldAgainstDoubleTap();
    removeErrorMessages();
    onRetry();
  };
  const text = lang(sharedMessages.somethingWrong);
  return (
    <LiveRegion isUrgent message={text} style={styles.box}>
      <Text variant={TextVariant.Secondary} align={TextAlign.Center}>
        {text}
      </Text>
      <Button
        stretch={false}
        type={ButtonType.Secondary}
        size={ButtonSize.Medium}
        title={lang(sharedMessages.tryAgain)}
        onPress={retry}
      />
    </LiveRegion>
  );
}

const styles = StyleSheet.create({ box: { alignItems: 'center', gap: 2 * GridBasis, padding: 2 * GridBasis } });
