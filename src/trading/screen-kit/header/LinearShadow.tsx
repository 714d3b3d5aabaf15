/*
 * Draws a thin gradient just outside a bar, darkest at the bar and fading towards the content. It
 * is positioned absolutely, so it must be rendered inside the bar whose edge it follows.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { Theme, useTheme } from '~/design-system';

/**
 * Also the negative offset that places the strip entirely outside the bar.
 */
const SHADOW_HEIGHT = 8;

/** Shadow cast by a top or bottom bar on the scrolling content. */
export function LinearShadow({ edge }: { edge: 'top' | 'bottom' }) {
  const { type, colors } = useTheme();
  const fade = [`rgba(0, 0, 0, ${type === Theme.Dark ? 0.3 : 0.1})`, colors.transparent] as const;
  // The gradient runs downwards, so the dark colour comes first below a top bar and last above a
  // bottom bar.
  const [first, last] = edge === 'top' ? fade : [fade[1], fade[0]];
  return (
    <View style={[styles.strip, edge === 'top' ? styles.below : styles.above]}>
      <LinearGradient colors={[first, last]} style={styles.fill} />
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { position: 'absolute', left: 0, right: 0, height: SHADOW_HEIGHT, zIndex: 1, pointerEvents: 'none' },
  below: { bottom: -SHADOW_HEIGHT },
  above: { top: -SHADOW_HEIGHT },
  fill: { flex: 1 },
});
