import { StyleSheet, View } from 'react-native';
import { GridBasis, Text, TextSize, TextVariant, useLocale } from '~/design-system';
import { withSafeArea } from '../../screen-kit/device/withSafeArea';
import { MenuButton } from '../../screen-kit/navigation/MenuButton';

/** Where the screens of a spot account are to come. The menu leads back to the other accounts. */
export const Navigation = withSafeArea(function SpotNavigation() {
  const { lang } = useLocale();
  return (
    <View style={styles.screen}>
      <MenuButton />
      <View style={styles.name}>
        <Text role="heading" aria-level={1} size={TextSize.size20}>
          Spot trading
        </Text>
        <Text variant={TextVariant.Secondary}>{lang('not_available_yet')}</Text>
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  screen: { flex: 1 },
  name: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: GridBasis },
});
