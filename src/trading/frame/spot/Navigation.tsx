import { StyleSheet, View } from 'react-native';
import { Text } from '~/design-system';
import { withSafeArea } from '../device/withSafeArea';
import { MenuButton } from '../navigation/MenuButton';

/** Where the screens of a spot account are to come. The menu leads back to the other accounts. */
export const Navigation = withSafeArea(() => (
  <View style={styles.screen}>
    <MenuButton />
    <View style={styles.name}>
      <Text role="heading" aria-level={1}>
        Spot trading
      </Text>
    </View>
  </View>
));

const styles = StyleSheet.create({
  screen: { flex: 1 },
  name: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
