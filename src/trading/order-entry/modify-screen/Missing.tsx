import { StyleSheet, View } from 'react-native';
import { GridBasis, Spinner, Text, TextAlign, type TextKey, useLocale } from '~/design-system';
import { LiveRegion } from '~/platform/LiveRegion';
import { isGone } from '../../data/gateway/answers';
import { CancelRow } from '../../screen-kit/navigation/CancelRow';
import { LoadFailed } from '../../screen-kit/navigation/LoadFailed';

type Props = {
  /** What the screen is for. */
  title: TextKey;
  /** Why nothing is there yet, if it could not be loaded. */
  error: unknown;
  /** It isn't there any more; else the error tells. */
  isGone?: boolean;
  isFetching: boolean;
  /** Says that there is nothing to load any more. */
  goneText?: TextKey;
  onRetry: () => void;
  onNavigationGoBack: () => void;
};

/** Stands in place of a form whose order or trade isn't there: it can always be left. */
export function Missing({
  title,
  error,
  isGone: hasGone = isGone(error),
  isFetching,
  goneText,
  onRetry,
  onNavigationGoBack,
}: Props) {
  const { lang } = useLocale();
  return (
    <View style={styles.screen}>
      <CancelRow name={lang(title)} onNavigationGoBack={onNavigationGoBack} />
      {hasGone ? (
        <LiveRegion says={goneText && lang(goneText)} isUrgent style={styles.gone}>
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
