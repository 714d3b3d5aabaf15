import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { Theme, useTheme } from '~/design-system';

const SHADOW_HEIGHT = 8;

/**
 * Shadow at the bottom of a scrollable area. Render it inside the element that follows the area. `gap` is the distance
 * between the area and that element, in pixels.
 */
export function ScrollShadow({ gap = 0 }: { gap?: number }) {
  const shade = `rgba(0, 0, 0, ${useTheme().type === Theme.Light ? 0.06 : 0.2})`;
  return (
    <LinearGradient
      colors={['rgba(0, 0, 0, 0)', shade]}
      style={[styles.shade, { top: -SHADOW_HEIGHT - gap }]}
      pointerEvents="none"
    />
  );
}

const styles = StyleSheet.create({ shade: { position: 'absolute', left: 0, right: 0, height: SHADOW_HEIGHT } });
