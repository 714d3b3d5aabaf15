/*
 * Shows the main facts about one account: its balance in a large panel, and a list of captions and
 * values beside it. The values are first turned into text, and a row whose text is empty is left
 * out, so the same component suits account kinds that lack some of the data.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis, Text, TextSize, TextVariant, useTheme } from '~/design-system/hub';
import { formatShortMoney, useResponsive } from '~/page-kit';
import { type HubMessage, hubMessages } from '../../translations';
import { statementMessages } from '../statementMessages';
import { type AccountCardProps } from './accountCardProps';

export function AccountDetails({ account }: { account: AccountCardProps }) {
  const { lang, locale } = useLocale();
  const { colors } = useTheme();
  const { isSmallOrLess } = useResponsive();
  // Legacy accounts have no balance. NaN stands in for it, the same value that the account mappers
  // use for missing amounts.
  const { balance = NaN, currency, leverage } = account;
  // Legacy accounts have an empty creation time, which gives an invalid date.
  const created = new Date(account.createdTime);
  // A leverage of 30 is shown as "30:1", while undefined, NaN or 0 gives an empty text and so no
  // row. An invalid date must be caught before `toISOString`, which would throw a RangeError. The
  // date shown is the UTC day, whatever the device's time zone.
  const details: [HubMessage, string][] = [
    [hubMessages.currency, currency],
    [hubMessages.columns.leverage, leverage ? `${leverage}:1` : ''],
    [statementMessages.account.created, Number.isNaN(created.getTime()) ? '-' : created.toISOString().slice(0, 10)],
  ];
  // Small screens leave out the balance panel, so only the list of details remains.
  return (
    <View style={[styles.panel, { backgroundColor: colors.backgroundPrimary }]}>
      {!isSmallOrLess && (
        <View style={[styles.balance, { borderColor: colors.borderSecondary }]}>
          <Text size={TextSize.size12} variant={TextVariant.Secondary}>
            {lang(hubMessages.columns.balance)}
          </Text>
          <Text variant={TextVariant.Info}>
            {formatShortMoney(balance, { currencyCode: currency, showCurrencySign: true, locale })}
          </Text>
        </View>
      )}
      <View style={styles.details}>
        {details.map(
          ([caption, value]) =>
            value !== '' && (
              <View key={caption.id} style={styles.detail}>
                <View style={styles.caption}>
                  <Text size={TextSize.size12} variant={TextVariant.Secondary}>
                    {lang(caption)}
                  </Text>
                </View>
                <Text size={TextSize.size12}>{value}</Text>
              </View>
            ),
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 2 * GridBasis,
    padding: 2 * GridBasis,
    borderRadius: 0.5 * GridBasis,
  },
  balance: { flex: 1, justifyContent: 'center', gap: 0.5 * GridBasis, borderRightWidth: 1.5 },
  details: { flex: 1, gap: 0.5 * GridBasis },
  detail: { flexDirection: 'row' },
  caption: { width: '25%', minWidth: 72 },
});
