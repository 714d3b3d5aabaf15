import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis } from '~/design-system/funding-ui-kit';
import { Badge, BadgeType } from '~/page-kit';
import { useAppEnv } from '../core/bootstrap/HalvixProvider';
import { type FundingMessage, message } from '../translations';

export type BadgeConfiguration = { type: BadgeType; message: FundingMessage };

const environmentBadges: Record<string, BadgeConfiguration> = {
  live: { message: message('common.live'), type: BadgeType.Green },
  demo: { message: message('common.demo'), type: BadgeType.Yellow },
};

export const getEnvBadgeConfiguration = (appEnv: string): BadgeConfiguration | undefined => environmentBadges[appEnv];

/** Badge next to an account name that distinguishes live from demo accounts. */
export function EnvBadge({ type }: { type?: BadgeType }) {
  const { lang } = useLocale();
  const badge = getEnvBadgeConfiguration(useAppEnv().appEnv);
  if (!badge) return null;
  return (
    <View style={styles.place}>
      <Badge label={lang(badge.message)} type={type ?? badge.type} />
    </View>
  );
}

const styles = StyleSheet.create({ place: { marginLeft: GridBasis } });
