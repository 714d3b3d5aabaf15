import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { cubicBezier } from 'react-native-reanimated';

export const UNFOLD_MS = 250;

/** The room below a row in which its actions appear. They are there only while it is open. */
export function Unfolding({ isOpen, height, children }: { isOpen: boolean; height: number; children: ReactNode }) {
  return (
    <Animated.View
      style={[
        styles.room,
        {
          height: isOpen ? height : 0,
          opacity: isOpen ? 1 : 0,
          transitionProperty: ['height', 'opacity'],
          transitionDuration: UNFOLD_MS,
          transitionTimingFunction: easeOut,
        },
      ]}
    >
      {isOpen && <View>{children}</View>}
    </Animated.View>
  );
}

const easeOut = cubicBezier(0.33, 1, 0.68, 1);

/** What stands below a card: 16 of space and a small button. */
export const BUTTONS_MAX_HEIGHT = 48;

const styles = StyleSheet.create({ room: { overflow: 'hidden' } });
