import { StyleSheet, View, type ViewProps } from 'react-native';
import { useTheme } from '~/design-system';

/** The ground of the cards that sum up a trade. */
export function MainContainer(props: Pick<ViewProps, 'testID' | 'children'>) {
  const { backgroundPrimary } = useTheme().colors;
  return <View {...props} style={[styles.card, { backgroundColor: backgroundPrimary }]} />;
}

const styles = StyleSheet.create({ card: { flexGrow: 1, flexBasis: 'auto' } });
