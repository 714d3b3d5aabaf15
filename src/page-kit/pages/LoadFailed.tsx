import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { Button, ButtonSize, ButtonType, GridBasis, Text, TextAlign, TextVariant } from '~/design-system/funding';
import { useErrorDisplay } from './ErrorHandlingContext';
import { sharedMessages } from '../locales/sharedMessages';

/** Stands in place of what couldn't be loaded. */
export function LoadFailed({ onRetry }: { onRetry: () => void }) {
  const { lang } = useLocale();
  const { removeErrorMessages } = useErrorDisplay();
  const retry = () => {
    removeErrorMessages();
    onRetry();
  };
  return (
    <View role="alert" style={styles.box}>
      <Text variant={TextVariant.Secondary} align={TextAlign.Center}>
        {lang(sharedMessages.somethingWrong)}
      </Text>
      <Button
        stretch={false}
        type={ButtonType.Secondary}
        size={ButtonSize.Medium}
        title={lang(sharedMessages.tryAgain)}
        onPress={retry}
      />
    </View>
  );
}

const styles = StyleSheet.create({ box: { alignItems: 'center', gap: 2 * GridBasis, padding: 2 * GridBasis } });
