/*
 * Centres an error message above a retry button and passes the same text to an urgent live region,
 * so that it is meant for screen readers as well as for the screen. It keeps no state, so its
 * parent decides how long it is shown.
 */
import { StyleSheet, View } from 'react-native';
import { Button, ButtonSize, GridBasis, Text, TextAlign, TextSize, TextVariant, useLocale } from '~/design-system';
import { LiveRegion } from '~/platform/LiveRegion';

/** Error message with a retry button for a list that failed to load. */
export function SomethingWentWrong({ onRetry }: { onRetry: () => void }) {
  const { lang } = useLocale();
  return (
    <LiveRegion message={lang('default_error_message')} isUrgent isFormError style={styles.container}>
      <Text size={TextSize.size15} variant={TextVariant.Secondary} align={TextAlign.Center}>
        {lang('default_error_message')}
      </Text>
      <View>
        <Button title={lang('try_again')} size={ButtonSize.Medium} fit onPress={onRetry} />
      </View>
    </LiveRegion>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1, justifyContent: 'center', alignItems: 'center', gap: 2 * GridBasis, padding: 16 },
});
