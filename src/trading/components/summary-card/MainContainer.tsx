/*
 * Gives card content the theme's primary background. The view grows to fill free space in its
 * parent and otherwise keeps its content's size.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useTheme } from '~/design-system';

/** Background for trade, order and transaction cards. */
export function MainContainer(props: Pick<ViewProps, 'testID' | 'children'>) {
  const { backgroundPrimary } = useTheme().colors;
  return <View {...props} style={[styles.card, { backgroundColor: backgroundPrimary }]} />;
}

const styles = StyleSheet.create({ card: { flexGrow: 1, flexBasis: 'auto' } });
