import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useTheme } from '~/design-system/funding-ui-kit';
import { after } from '~/platform/clock';

type Props = {
  isOpen: boolean;
  /** Made anew whenever the area opens; it goes when the area has closed. */
  children: ReactNode;
  testID?: string;
};

/** An area that slides open as far as its content needs. */
export function FoldingArea({ isOpen, children, testID }: Props) {
  const { tappableDuration, fadeDuration } = useTheme().animations;
  const [height, setHeight] = useState<number>();
  const [isDrawn, setIsDrawn] = useState(isOpen);
  const [wasOpenAtFirst] = useState(isOpen);
  const [hasMoved, setHasMoved] = useState(false);
  if (isOpen && !isDrawn) setIsDrawn(true);
  if (isOpen !== wasOpenAtFirst && !hasMoved) setHasMoved(true);

  useEffect(() => (isOpen ? undefined : after(fadeDuration, () => setIsDrawn(false))), [isOpen, fadeDuration]);

  // Before its content is measured an area that was open from the start has its natural height.
  const openHeight = height ?? (hasMoved ? 0 : undefined);
  const isHidden = !isOpen && { 'aria-hidden': true, inert: true };
  return (
    <Animated.View
      {...isHidden}
      testID={testID}
      style={[
        styles.area,
        {
          height: isOpen ? openHeight : 0,
          pointerEvents: isOpen ? 'auto' : 'none',
          transitionProperty: 'height',
          transitionDuration: hasMoved ? (isOpen ? tappableDuration : fadeDuration) : 0,
          transitionTimingFunction: 'ease-in-out',
        },
      ]}
    >
      {(isOpen || isDrawn) && (
        <View style={styles.content} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
          {children}
        </View>
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  area: { overflow: 'hidden' },
  // Out of the flow, the content has its own height whatever the area has.
  content: { flexShrink: 0 },
});
