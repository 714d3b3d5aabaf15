/*
 * Shows a centred logo and, for some modes, a translated message below it. The mode selects a
 * message key, `lang` turns the key into text, and the text goes both to the live region and to
 * the visible line.
 */
import { StyleSheet, View } from 'react-native';
import { type MessageKey } from '~/design-system';
import { GridBasis, Logo, Text, TextAlign, useLocale, useTheme } from '~/design-system/older';
import { LiveRegion } from '~/platform/LiveRegion';
import { SplashScreenMode } from './enumerations';

/**
 * Partial, because a mode such as None may have no message. The screen then shows only the logo.
 */
const splashMessageKeys: Partial<Record<SplashScreenMode, MessageKey>> = {
  [SplashScreenMode.SignIn]: 'login_signing_in',
  [SplashScreenMode.SignOut]: 'login_signing_out',
  [SplashScreenMode.Loading]: 'loading',
};

/** Splash screen with the logo and a message about what the host is doing. */
export function Splash({ mode = SplashScreenMode.None }: { mode?: SplashScreenMode }) {
  const { colors } = useTheme();
  const { lang } = useLocale();
  // Without a key the expression stops at undefined, so `lang` is never called without one.
  const text = splashMessageKeys[mode] && lang(splashMessageKeys[mode]);
  return (
    <View style={[styles.container, { backgroundColor: colors.backgroundPrimary }]}>
      <View style={styles.logo}>
        <Logo />
      </View>
      <LiveRegion message={text}>
        {text && (
          <Text align={TextAlign.Center} style={styles.text}>
            {text}
          </Text>
        )}
      </LiveRegion>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  logo: { alignItems: 'center', justifyContent: 'center', width: 219, height: 39 },
  text: { margin: 5 * GridBasis },
});
