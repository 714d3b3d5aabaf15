import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { staticPosition } from '../../screen-kit/live/webStyles';

// Row for the name and the icon of an instrument. A long name is truncated, so that the icon keeps its space.

type Props = { children?: ReactNode };

export const InstrumentNameWrapper = (props: Props) => <View {...props} style={styles.line} />;
export const InstrumentTextWrapper = (props: Props) => <View {...props} style={styles.text} />;

const styles = StyleSheet.create({
  // Don't add `staticPosition` here. With its own layer, the row is only repainted when its arrow changes.
  line: { flexDirection: 'row', alignItems: 'center', width: '100%' },
  text: { flexShrink: 1, ...staticPosition },
});
