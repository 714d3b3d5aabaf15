/*
 * Fades a small hint in and out above the footer of the terms form. The pill stays mounted and
 * only its opacity changes, which is why it must ignore touches and be hidden from screen readers
 * even when visible.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useLocale } from '~/design-system';
import { GridBasis, Text, TextSize, TextVariant, useTheme } from '~/design-system/hub';
import { termsMessages } from './termsMessages';

export function ScrollDownPill({ isShown }: { isShown: boolean }) {
  const { lang } = useLocale();
  const { colors, animations } = useTheme();
  const opacity = useSharedValue(0);
  // Starts from 0, so a pill that is shown at once still fades in.
  useEffect(() => {
    opacity.set(withTiming(isShown ? 1 : 0, { duration: animations.fadeDuration }));
  }, [isShown, opacity, animations.fadeDuration]);
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return (
    <Animated.View
      aria-hidden
      pointerEvents="none"
      style={[styles.pill, { backgroundColor: colors.interactivePrimary }, fade]}
    >
      <Text size={TextSize.size12} variant={TextVariant.Inversed}>
        {lang(termsMessages.scrollDown)}
      </Text>
    </Animated.View>
  );
}

/**
 * The negative `top` lifts the pill out of its parent, over the scrolled text.
 */
const styles = StyleSheet.create({
  pill: {
    position: 'absolute',
    top: -6 * GridBasis,
    alignSelf: 'center',
    paddingVertical: GridBasis,
    paddingHorizontal: 2 * GridBasis,
    borderRadius: 20,
  },
});
