/*
 * Shows one message both as visible text and through a live region, and leaves the reloading
 * itself to the caller's `onRetry`.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { Button, ButtonSize, ButtonType, GridBasis, Text, TextAlign, useLocale } from '~/design-system';
import { LiveRegion } from '~/platform/LiveRegion';

/** Error view for a screen that failed to load, with retry and back buttons. */
export function LoadFailed({ onRetry }: { onRetry: () => void }) {
  const { lang } = useLocale();
  // Also decides whether there is a back button: on the first screen of the history `canGoBack()`
  // is false, so only the retry button is rendered.
  const navigation = useNavigation();
  return (
    <LiveRegion message={lang('load_failed')} isUrgent isFormError style={styles.notice}>
      <Text align={TextAlign.Center}>{lang('load_failed')}</Text>
      <View style={styles.actions}>
        <Button title={lang('try_again')} size={ButtonSize.Medium} onPress={onRetry} />
        {navigation.canGoBack() && (
          <Button
            title={lang('go_back')}
            type={ButtonType.Tertiary}
            size={ButtonSize.Medium}
            onPress={() => navigation.goBack()}
          />
        )}
      </View>
    </LiveRegion>
  );
}

const styles = StyleSheet.create({
  notice: { flex: 1, justifyContent: 'center', alignItems: 'center', gap: 2 * GridBasis, padding: 2 * GridBasis },
  actions: { width: 240, gap: GridBasis },
});
