/*
 * Renders a card that tells the user about the limit of the current profile and offers an upgrade.
 * The limit is formatted as a currency amount for the user's locale and inserted into the bold
 * part of the subtitle; the other texts are plain translations. The card keeps no state and makes
 * no requests.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  Button,
  ButtonSize,
  ButtonType,
  CurrencyCode,
  formatCurrencyNumber,
  GridBasis,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
  useTheme,
} from '~/design-system/funding';
import { Badge, BadgeType } from '~/page-kit';
import { message } from '../../translations';

type Props = {
  /** Amount to which the user's current profile is limited. */
  limit?: number;
  currency?: CurrencyCode;
  hideBadge?: boolean;
};

/**
 * The defaults apply only to omitted or undefined props. The deposit page passes none, so it shows
 * a limit of 9000 US dollars and the badge.
 */
export function UpgradeProfileCard({ limit = 9000, currency = CurrencyCode.USD, hideBadge = false }: Props) {
  const { lang, locale } = useLocale();
  const { colors } = useTheme();
  // Shows both currency sign and code, so that currencies sharing a sign can be told apart.
  const amount = formatCurrencyNumber(limit, {
    currencyCode: currency,
    locale,
    showCurrencySign: true,
    showCurrencyCode: true,
  });
  return (
    <View style={[styles.card, { backgroundColor: colors.backgroundPrimary }]}>
      {!hideBadge && (
        <View style={styles.badge}>
          <Badge type={BadgeType.Green} label={lang(message('upgradeProfileCard.label'))} />
        </View>
      )}
      <Text size={TextSize.size21} weight={TextWeight.Bold}>
        {lang(message('upgradeProfileCard.title'))}
      </Text>
      <Text size={TextSize.size15} variant={TextVariant.Secondary}>
        {`${lang(message('upgradeProfileCard.subtitle'))} `}
        <Text size={TextSize.size15} weight={TextWeight.Bold}>
          {lang(message('upgradeProfileCard.subtitleBold'), { limit: amount })}
        </Text>
      </Text>
      <Text size={TextSize.size12} variant={TextVariant.Secondary}>
        {lang(message('upgradeProfileCard.disclaimer'))}
      </Text>
      <Button
        type={ButtonType.Primary}
        size={ButtonSize.Medium}
        stretch={false}
        title={lang(message('upgradeProfileCard.upgrade')).toUpperCase()}
        // The upgrade page doesn't exist yet.
        // oxlint-disable-next-line no-console
        onPress={() => console.debug('Upgrade button pressed')}
      />
    </View>
  );
}

/**
 * With flex-start, the badge and the button keep their own width instead of stretching across the
 * card.
 */
const styles = StyleSheet.create({
  card: {
    width: '100%',
    alignItems: 'flex-start',
    gap: 2 * GridBasis,
    marginTop: 2 * GridBasis,
    paddingVertical: 3 * GridBasis,
    paddingHorizontal: 2 * GridBasis,
    borderRadius: 4,
  },
  badge: { alignSelf: 'flex-start' },
});
