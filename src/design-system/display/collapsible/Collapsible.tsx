import { type ReactNode, useEffect, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { runAfter } from '~/platform/clock';
import { useScaledTextHeight } from '../../foundations/theme/useScaledTextHeight';
import { getInertProps } from '../getInertProps';

export type CollapsibleProps = {
  isOpen: boolean;
  /** How long it takes to open or close. */
  duration: number;
  /** The most that shows of its content, with letters of the usual size; else all of it does. */
  maxHeight?: number;
  /** Whether its content also appears and fades. */
  withFade?: boolean;
  /** Whether its content stays while it is closed. Else that goes when the box has closed, and is made anew. */
  keepMounted?: boolean;
  testID?: string;
  children: ReactNode;
};

/** A box that slides open as far as its content needs. What is closed can be neither seen nor reached. */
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

  // One that was open from the start has its natural height until that is known; any other grows from nothing.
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
          // Content that changes while the box is open has its new height at once.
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
  // Phones lay out what stands in a box without height as if it had none itself, unless the box could scroll.
  // It doesn't: a plain view only clips.
  box: { overflow: Platform.OS === 'web' ? 'hidden' : 'scroll' },
  // A message on its content may be higher than the room above it.
  fullyShown: { overflow: 'visible' },
  content: { flexShrink: 0 },
});
