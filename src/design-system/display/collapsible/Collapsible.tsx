import { type ReactNode, useEffect, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { runAfter } from '~/platform/clock';
import { useScaledTextHeight } from '../../foundations/theme/useScaledTextHeight';
import { getInertProps } from '../getInertProps';

export type CollapsibleProps = {
  isOpen: boolean;
  /** Duration of the open/close animation, in milliseconds. */
  duration: number;
  /** Maximum visible height at the default font size, in pixels. If omitted, all of the content is visible. */
  maxHeight?: number;
  /** Whether the content also fades in and out. */
  withFade?: boolean;
  /** Whether the content stays mounted while collapsed. Otherwise, it remounts each time the box opens. */
  keepMounted?: boolean;
  testID?: string;
  children: ReactNode;
};

/** Box that expands to the height of its content. While collapsed, the content is hidden and can't be focused. */
export function Collapsible({
  isOpen,
  duration,
  maxHeight = Infinity,
  withFade = false,
  keepMounted = false,
  testID,
  children,
}: CollapsibleProps) {
  const [height, setHeight] = useState<number>();
  const [wasOpen, setWasOpen] = useState(isOpen);
  const [isAnimating, setIsAnimating] = useState(false);
  const [hasToggled, setHasToggled] = useState(false);
  if (isOpen !== wasOpen) {
    setWasOpen(isOpen);
    setIsAnimating(true);
    setHasToggled(true);
  }
  useEffect(
    () => (isAnimating ? runAfter(duration, () => setIsAnimating(false)) : undefined),
    [isOpen, isAnimating, duration],
  );

  // A box that starts open has its natural height until it has been measured. A box that is opened later expands from a
  // height of 0.
  const scaledMaxHeight = useScaledTextHeight(maxHeight);
  const openHeight = height === undefined ? (hasToggled ? 0 : undefined) : Math.min(height, scaledMaxHeight);
  const isFullyShown = isOpen && !isAnimating && height !== undefined && height <= scaledMaxHeight;
  return (
    <Animated.View
      {...getInertProps(!isOpen)}
      testID={testID}
      style={[
        styles.box,
        isFullyShown && styles.fullyShown,
        {
          height: isOpen ? openHeight : 0,
          opacity: isOpen || !withFade ? 1 : 0,
          pointerEvents: isOpen ? 'auto' : 'none',
          transitionProperty: ['height', 'opacity'],
          // If the content changes while the box is open, the height changes immediately.
          transitionDuration: isAnimating ? duration : 0,
          transitionTimingFunction: 'ease-in-out',
        },
      ]}
    >
      {(isOpen || isAnimating || keepMounted) && (
        <View style={styles.content} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
          {children}
        </View>
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  // On phones, children of a zero-height box have no height either, unless the box can scroll. In a plain view,
  // `scroll` only clips the content.
  box: { overflow: Platform.OS === 'web' ? 'hidden' : 'scroll' },
  // The content's tooltips may extend beyond the box.
  fullyShown: { overflow: 'visible' },
  content: { flexShrink: 0 },
});
