import { StyleSheet, View } from 'react-native';
import { GridBasis, type MessageKey, Spinner, Text, TextAlign, useLocale } from '~/design-system';
import { LiveRegion } from '~/platform/LiveRegion';
import { isNotFoundError } from '../../data/gateway/responseParsers';
import { CancelHeader } from '../../screen-kit/navigation/CancelHeader';
import { LoadFailed } from '../../screen-kit/navigation/LoadFailed';

type Props = {
  title: MessageKey;
  /** Error from loading the order or trade, if any. */
  error: unknown;
  /** Whether the order or trade no longer exists. Defaults to whether `error` is a "not found" error. */
  isGone?: boolean;
  isFetching: boolean;
  /** Message shown if the order or trade no longer exists. */
  notFoundMessageKey?: MessageKey;
  onRetry: () => void;
  onNavigationGoBack: () => void;
};

/** Screen shown instead of a form if its order or trade isn't available. The user can always go back. */
export function FormFallbackScreen({
  title,
  error,
  isGone = isNotFoundError(error),
  isFetching,
  notFoundMessageKey,
  onRetry,
  onNavigationGoBack,
}: Props) {
  const { lang } = useLocale();
  return (
    <View style={styles.screen}>
      <CancelHeader name={lang(title)} onNavigationGoBack={onNavigationGoBack} />
      {isGone ? (
        <LiveRegion message={notFoundMessageKey && lang(notFoundMessageKey)} isUrgent style={styles.gone}>
          <Text align={TextAlign.Center}>{notFoundMessageKey && lang(notFoundMessageKey)}</Text>
        </LiveRegion>
      ) : isFetching ? (
        <Spinner />
      ) : (
        <LoadFailed onRetry={onRetry} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  gone: { flex: 1, justifyContent: 'center', padding: 2 * GridBasis },
});
