import { StyleSheet, View } from 'react-native';
import { ContentColumn, useTheme } from '~/design-system';
import { LoadFailedBanner } from '../../screen-kit/navigation/LoadFailedBanner';

/** Below rows that are still shown: the last reading failed. */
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
