import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { staticPosition } from '../../screen-kit/live/webStyles';

// The line with an instrument's name: a long name is cut before its icon loses room.

type Props = { children?: ReactNode };

export const InstrumentNameWrapper = (props: Props) => <View {...props} style={styles.line} />;
export const InstrumentTextWrapper = (props: Props) => <View {...props} style={styles.text} />;

const styles = StyleSheet.create({
  // Not flat: as a layer of its own it is painted again only when its arrow turns.
  line: { flexDirection: 'row', alignItems: 'center', width: '100%' },
  text: { flexShrink: 1, ...staticPosition },
});
