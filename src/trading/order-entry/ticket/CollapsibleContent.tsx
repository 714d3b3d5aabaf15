import { type ReactNode, useState } from 'react';
import { Dimensions, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useStore } from 'zustand';
import { useTheme } from '~/design-system';
import { type TicketForm } from './TicketFormState';

/** At least as high as anything that can be seen at once. */
const SCREEN_HEIGHT = Dimensions.get('screen').height;

/** Unfolds the form once a side is chosen. */
export function CollapsibleContent({ formStore$, children }: { formStore$: TicketForm; children: ReactNode }) {
  const { animations } = useTheme();
  const isRevealed = useStore(formStore$, ({ selectedSide }) => Boolean(selectedSide));
  // It grows once its height is known.
  const [height, setHeight] = useState(0);
  return (
    <Animated.View
      style={[
        styles.box,
        {
          maxHeight: isRevealed && height > 0 ? Math.max(SCREEN_HEIGHT, height) : 0,
          opacity: isRevealed ? 1 : 0,
          transitionProperty: ['maxHeight', 'opacity'],
          transitionDuration: animations.tappableDuration || 500,
        },
      ]}
    >
      {isRevealed && <View onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>{children}</View>}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ box: { overflow: 'hidden' } });
