import { StyleSheet, View } from 'react-native';
import { GridBasis, type MessageKey, Spinner, Text, TextAlign, useLocale } from '~/design-system';
import { LiveRegion } from '~/platform/LiveRegion';
import { isNotFoundError } from '../../data/gateway/responseParsers';
import { CancelHeader } from '../../screen-kit/navigation/CancelHeader';
import { LoadFailed } from '../../screen-kit/navigation/LoadFailed';

type Props = {
  /** What the screen is for. */
  title: MessageKey;
  /** Why nothing is there yet, if it could not be loaded. */
  error: unknown;
  /** It isn't there any more; else the error tells. */
  isGone?: boolean;
  isFetching: boolean;
  /** Says that there is nothing to load any more. */
  goneText?: MessageKey;
  onRetry: () => void;
  onNavigationGoBack: () => void;
};

/** Stands in place of a form whose order or trade isn't there: it can always be left. */
export function FormFallbackScreen({
  title,
  error,
  isGone: hasGone = isNotFoundError(error),
  isFetching,
  goneText,
  onRetry,
  onNavigationGoBack,
}: Props) {
  const { lang } = useLocale();
  return (
    <View style={styles.screen}>
      <CancelHeader name={lang(title)} onNavigationGoBack={onNavigationGoBack} />
      {hasGone ? (
        <LiveRegion message={goneText && lang(goneText)} isUrgent style={styles.gone}>
          <Text align={TextAlign.Center}>{goneText && lang(goneText)}</Text>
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
