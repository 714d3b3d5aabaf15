/*
 * Fills a screen that has no data to show yet. `hasFailed` alone chooses between the spinner and
 * the error with its button, while `isFetching` only affects whether the button can be pressed.
 * The component keeps no state, so the caller must update both values after a retry.
 */
import { StyleSheet, View } from 'react-native';
import {
  Button,
  ButtonSize,
  ButtonType,
  Spinner,
  SpinnerSize,
  Text,
  TextSize,
  TextVariant,
  useLocale,
  useTheme,
} from '~/design-system/older';
import { LiveRegion } from '~/platform/LiveRegion';

type Props = {
  /**
   * Takes precedence over `isFetching`: if both are true, the error stays visible with a disabled
   * button.
   */
  hasFailed: boolean;
  /** Whether a request is in flight. Disables "Try again". */
  isFetching: boolean;
  /**
   * Called on each press of the button. Starting the request is up to the caller.
   */
  onRetry: () => void;
};

/** Shown until a screen's data is available. Contains a spinner or, after a failure, a "Try again" button. */
export function LoadingOrErrorView({ hasFailed, isFetching, onRetry }: Props) {
  const { colors } = useTheme();
  const { lang } = useLocale();
  // The same text is displayed and passed to the live region, so screen readers and sighted users
  // get the same message.
  const text = lang(hasFailed ? 'loading_error' : 'loading');
  return (
    <View style={[styles.container, { backgroundColor: colors.backgroundPrimary }]}>
      <LiveRegion message={text} isInitiallySilent style={styles.message}>
        {!hasFailed && (
          <View style={styles.spinner}>
            <Spinner size={SpinnerSize.Large} />
          </View>
        )}
        <Text size={TextSize.size14} variant={TextVariant.Secondary}>
          {text}
        </Text>
      </LiveRegion>
      {hasFailed && (
        <View style={[styles.tryAgain, { borderColor: colors.borderTertiary }]}>
          <Button
            type={ButtonType.Tertiary}
            size={ButtonSize.Small}
            title={lang('try_again')}
            disabled={isFetching}
            stretch={false}
            onPress={onRetry}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1, alignItems: 'center' },
  message: { marginTop: 70, alignItems: 'center', gap: 8 },
  spinner: { height: 40 },
  tryAgain: {
    marginTop: 24,
    paddingVertical: 2,
    paddingHorizontal: 26,
    borderWidth: 1,
    borderRadius: 4,
    overflow: 'hidden',
  },
});
