import { StyleSheet, View } from 'react-native';
import { Button, ButtonSize, ButtonType, Text, type Theme, ThemeProvider, useTheme } from '~/design-system';
import { LiveRegion } from '~/platform/LiveRegion';

/** Not translated, because the translations may have caused the error. */
const errorMessage = 'Something went wrong';

type Props = { theme: Theme; onReload: () => void };

/**
 * Fallback for a screen that can't be rendered. It has its own theme provider, because it also replaces the screen's
 * providers.
 */
export function ReloadView({ theme, onReload }: Props) {
  return (
    <ThemeProvider theme={theme}>
      <Content onReload={onReload} />
    </ThemeProvider>
  );
}

function Content({ onReload }: Pick<Props, 'onReload'>) {
  const { colors } = useTheme();
  return (
    <View style={[styles.wrapper, { backgroundColor: colors.backgroundPrimary }]}>
      <LiveRegion message={errorMessage} isUrgent>
        <Text>{errorMessage}</Text>
      </LiveRegion>
      <View style={styles.spacer} />
      <Button title="Reload" type={ButtonType.Secondary} size={ButtonSize.Large} onPress={onReload} />
    </View>
  );
}

const styles = StyleSheet.create({
  wrapper: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 40 },
  spacer: { height: 20 },
});
