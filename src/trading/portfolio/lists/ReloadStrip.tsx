/*
 * Puts a retry line between two borders in theme colours; the outer view carries the borders, the
 * column holds only the line, and pressing it runs the caller's `onRetry`.
 */
import { StyleSheet, View } from 'react-native';
import { Column, useTheme } from '~/design-system';
import { RetryLine } from '../../screen-kit/navigation/RetryLine';

/** Below rows that are still shown: the last reading failed. */
export function ReloadStrip({ onRetry }: { onRetry: () => void }) {
  const { backgroundPrimary, borderPrimary } = useTheme().colors;
  return (
    <View style={[styles.band, { backgroundColor: backgroundPrimary, borderColor: borderPrimary }]}>
      <Column>
        <RetryLine onRetry={onRetry} />
      </Column>
    </View>
  );
}

const styles = StyleSheet.create({ band: { borderTopWidth: 1, borderBottomWidth: 1 } });
