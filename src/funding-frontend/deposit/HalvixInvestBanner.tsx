import { Pressable, StyleSheet, View } from 'react-native';
import Svg, { Path, Rect } from 'react-native-svg';
import { type ReactNode } from 'react';
import { useLocale } from '~/design-system';
import {
  GridBasis,
  Icon,
  IconName,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
  Theme,
  useTheme,
} from '~/design-system/funding';
import { useAnalytics } from '../core/analytics/AnalyticsProvider';
import { events } from '../core/analytics/events';
import { FundingDivision } from '../core/errors/divisions';
import { MORE_INFO_UNUSED_MARGIN } from '../core/settings/constants';
import { useRedirects } from '../core/ui/useRedirects';
import { useCurrentUser } from '../core/user/UserProvider';
import { message } from '../translations';

const offeredIn: readonly (number | undefined)[] = [FundingDivision.KC, FundingDivision.KCAN];

/** Leads to the offer of interest on money that no position needs. */
export function HalvixInvestBanner() {
  const { lang } = useLocale();
  const { track } = useAnalytics();
  const { redirectTo } = useRedirects();
  if (!offeredIn.includes(useCurrentUser()?.division_id)) return null;
  return (
    <HalvixBanner
      title={lang(message('unusedMarginBanner.header'))}
      description={lang(message('unusedMarginBanner.description'))}
      icon={<GrowthPicture />}
      onPress={() => void track(events.UNUSED_MARGIN_REDIRECT_TO, () => void redirectTo(MORE_INFO_UNUSED_MARGIN))}
    />
  );
}

function GrowthPicture() {
  const isLight = useTheme().type === Theme.Light;
  const [ground, line] = isLight ? ['#dfe9ff', '#2a5bd7'] : ['#24324d', '#8ab4f8'];
  return (
    <Svg width={48} height={48} viewBox="0 0 48 48" fill="none">
      <Rect width={48} height={48} rx={8} fill={ground} />
      <Path d="M10 36V28M19 36V23M28 36V18M37 36V12M10 20L20 14L27 10" stroke={line} strokeWidth={3} />
    </Svg>
  );
}

type Props = { title: string; description?: string; icon?: ReactNode; onPress?: () => void };

export function HalvixBanner({ title, description, icon, onPress }: Props) {
  const { colors } = useTheme();
  return (
    <Pressable
      role="link"
      onPress={onPress}
      style={({ pressed }) => [
        styles.strip,
        { backgroundColor: colors.backgroundSecondary },
        pressed && styles.pressed,
      ]}
    >
      {icon && <View style={styles.icon}>{icon}</View>}
      <View style={styles.texts}>
        <Text weight={TextWeight.Bold}>{title}</Text>
        {!!description && (
          <Text size={TextSize.size12} variant={TextVariant.Secondary}>
            {description}
          </Text>
        )}
      </View>
      <Icon name={IconName.RightArrowPrice} color={colors.iconPrimary} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', alignItems: 'center', gap: GridBasis, marginTop: 2 * GridBasis, padding: 12 },
  pressed: { opacity: 0.6 },
  icon: { padding: 6 },
  texts: { flex: 1, gap: GridBasis },
});
