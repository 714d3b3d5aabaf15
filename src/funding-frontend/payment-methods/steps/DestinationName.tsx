import { StyleSheet, View } from 'react-native';
import { Text, TextSize } from '~/design-system/funding';
import { EnvBadge } from '../../ui-kit/EnvBadge';

/** The account that gets the money, and whether that is real. */
export const DestinationName = ({ name }: { name: string }) => (
  <View style={styles.row}>
    <Text size={TextSize.size14}>{name}</Text>
    <EnvBadge />
  </View>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center' } });
