import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis } from '~/design-system/funding-ui-kit';
import { useAppEnv } from '../core/bootstrap/HalvixProvider';
import { message } from '../translations';
import { Badge, BadgeType } from './Badge';

const badges = {
  live: { label: message('common.live'), type: BadgeType.Green },
  demo: { label: message('common.demo'), type: BadgeType.Yellow },
};

/** Tells beside an account's name whether its money is real. */
export function EnvBadge() {
  const { lang } = useLocale();
  const { label, type } = badges[useAppEnv().appEnv];
  return (
    <View style={styles.place}>
      <Badge label={lang(label)} type={type} />
    </View>
  );
}

const styles = StyleSheet.create({ place: { marginLeft: GridBasis } });
