import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GridBasis } from '~/design-system';

type Props = {
  isEnd?: boolean;
  /** Set this if each side of the header has at most one button, to leave more space for a long title. */
  isNarrow?: boolean;
  /** Set this if this side has only one icon, to leave more space for a long title, which is then no longer centred. */
  hasSingleIcon?: boolean;
  children?: ReactNode;
};

/**
 * Area beside a header's title. Unless `hasSingleIcon` is set, both sides have the same width, so that the title is
 * centred even if one side is empty.
 */
export const HeaderSide = ({ isEnd = false, isNarrow = false, hasSingleIcon = false, children }: Props) => (
  <View style={[styles.side, isEnd && styles.end, isNarrow && styles.narrow, hasSingleIcon && styles.singleIcon]}>
    {children}
  </View>
);

const styles = StyleSheet.create({
  // Wide enough for the avatar and one icon. The title gets the remaining space.
  side: {
    flexBasis: 76,
    minHeight: 36,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2 * GridBasis,
  },
  narrow: { flexBasis: 48 },
  singleIcon: { flexBasis: 36 },
  end: { justifyContent: 'flex-end' },
});
