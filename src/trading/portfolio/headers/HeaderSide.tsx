import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GridBasis } from '~/design-system';

type Props = {
  isEnd?: boolean;
  /** Neither side has more than one thing, which leaves more room for a long title. */
  isNarrow?: boolean;
  children?: ReactNode;
};

/** What stands beside a header's title. Both sides are equally wide, so the title is centred also where one is empty. */
export const HeaderSide = ({ isEnd = false, isNarrow = false, children }: Props) => (
  <View style={[styles.side, isEnd && styles.end, isNarrow && styles.narrow]}>{children}</View>
);

const styles = StyleSheet.create({
  // As wide as the avatar with an icon beside it: all other room is the title's.
  side: {
    flexBasis: 76,
    minHeight: 36,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2 * GridBasis,
  },
  narrow: { flexBasis: 48 },
  end: { justifyContent: 'flex-end' },
});
