import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { staticPosition } from '../../screen-kit/live/webStyles';

// Layout for an instrument's name and icon. Long names are truncated to leave space for the icon.

type Props = { children?: ReactNode };

export const InstrumentNameWrapper = (props: Props) => <View {...props} style={styles.line} />;
export const InstrumentTextWrapper = (props: Props) => <View {...props} style={styles.text} />;

const styles = StyleSheet.create({
  // Omits `staticPosition`, so that browsers put the row on its own layer and only repaint it when the arrow changes.
  line: { flexDirection: 'row', alignItems: 'center', width: '100%' },
  text: { flexShrink: 1, ...staticPosition },
});
