/*
 * Frames the failure message and its retry action with theme colours; the borders belong to the
 * outer view, so they aren't confined to the content column, and the retry itself is left to the
 * caller.
 */
import { StyleSheet, View } from 'react-native';
import { ContentColumn, useTheme } from '~/design-system';
import { LoadFailedBanner } from '../../screen-kit/navigation/LoadFailedBanner';

/** Banner below the rows of a list that couldn't be reloaded. */
export function ReloadErrorBanner({ onRetry }: { onRetry: () => void }) {
  const { backgroundPrimary, borderPrimary } = useTheme().colors;
  return (
    <View style={[styles.banner, { backgroundColor: backgroundPrimary, borderColor: borderPrimary }]}>
      <ContentColumn>
        <LoadFailedBanner onRetry={onRetry} />
      </ContentColumn>
    </View>
  );
}

const styles = StyleSheet.create({ banner: { borderTopWidth: 1, borderBottomWidth: 1 } });
