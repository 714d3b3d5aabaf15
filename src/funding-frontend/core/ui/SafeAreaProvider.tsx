import { type ReactNode } from 'react';
import { StatusBar, StyleSheet, useWindowDimensions } from 'react-native';
import {
  SafeAreaProvider as PlatformSafeAreaProvider,
  SafeAreaView,
  useSafeAreaInsets,
} from 'react-native-safe-area-context';
import { useTheme } from '~/design-system/funding';

export function SafeAreaProvider({ children }: { children?: ReactNode }) {
  const { colors } = useTheme();
  return (
    <PlatformSafeAreaProvider style={{ backgroundColor: colors.backgroundPrimary }}>
      <SafeAreaView style={styles.area}>{children}</SafeAreaView>
    </PlatformSafeAreaProvider>
  );
}

/** Returns the height that is available for content below a bar. `extra` is the height of the bar, in pixels. */
export function useSafeContentHeight(extra = 0) {
  const { height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  return height - (StatusBar.currentHeight ?? 0) - extra - top - bottom;
}

const styles = StyleSheet.create({ area: { flex: 1 } });
