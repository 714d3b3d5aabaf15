import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  GridBasis,
  Icon,
  IconName,
  type Locale,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
  useTheme,
} from '~/design-system/funding-ui-kit';
import { formatShortMoney } from '../locales/formatMoney';
import { useResponsive } from '../ui/useResponsive';
import { type MessageDescriptor } from '../locales/MessageDescriptor';
import { Badge, BadgeType } from '../ui/Badge';

export type SelectorAccount = {
  account_id: string;
  name: string;
  /** Determines the badge. */
  account_type?: readonly string[];
  balance?: number | string | null;
  currency?: string;
};

/**
 * Reason why an account can't be selected. `true` disables the account without a reason, and a falsy value enables it.
 */
export type DisabledMessage = string | { id?: string; defaultMessage?: string } | boolean | null | undefined;

const ALL_ACCOUNTS_ID = '-1';

/**
 * Account types and their badges. If an account has several types, the first match in this list determines its badge.
 */
const accountBadges: readonly [kind: string, label: string, type: BadgeType][] = [
  ['CRYPTO', 'CRYPTO', BadgeType.Blue],
  ['MT4', 'MT4', BadgeType.Blue],
  ['TORVEK ONE', 'TORVEK ONE', BadgeType.Blue],
  ['LEGACY', 'LEGACY', BadgeType.Blue],
  ['Prask Connect', 'CFDs', BadgeType.Blue],
  ['Prask Stocks', 'STOCKS', BadgeType.Orange],
  ['Prask Direct', 'Direct', BadgeType.Red],
];

const findAccountBadge = (kinds: readonly string[] = []) => accountBadges.find(([kind]) => kinds.includes(kind));

export function getAccountBadge(kinds?: readonly string[]) {
  const badge = findAccountBadge(kinds);
  return badge && <Badge label={badge[1]} type={badge[2]} />;
}

const formatBalance = ({ balance, currency }: SelectorAccount, locale?: Locale) =>
  balance == null || balance === '' || Number.isNaN(Number(balance))
    ? undefined
    : formatShortMoney(balance, { currencyCode: currency, locale, showCurrencySign: true });

/** Returns the account's name, type and balance as a single string for screen readers. */
export function getAccountDescription(account: SelectorAccount, locale?: Locale) {
  const balance = formatBalance(account, locale);
  return [account.name, findAccountBadge(account.account_type)?.[1], balance, balance && account.currency]
    .filter(Boolean)
    .join(' ');
}

type Props = {
  /** If omitted, this option opens a new account. */
  account?: SelectorAccount;
  /** Whether this is the selected account in the header instead of an option in the list. */
  header?: boolean;
  disabledMessage?: DisabledMessage;
  smallMode?: boolean;
  locale?: Locale;
  labels: { newAccount: MessageDescriptor };
};

/** Option with an account's name, type and balance, and the reason why it can't be selected, if any. */
export function AccountSelectorOption({
  account,
  header = false,
  disabledMessage,
  smallMode = false,
  locale,
  labels,
}: Props) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const { isResolutionForDrawer, isXSmall } = useResponsive();
  const textVariant = disabledMessage ? TextVariant.Secondary : TextVariant.Primary;
  const reason = !header && disabledMessage ? getDisabledReason(disabledMessage, lang) : undefined;
  const balance = account && formatBalance(account, locale);
  const drawerPadding = isResolutionForDrawer &&
    !header && [styles.inDrawer, reason !== undefined && styles.aboveReason];

  const renderName = (text: string) => (
    <Text size={TextSize.size14} weight={TextWeight.Medium} variant={textVariant} numberOfLines={1} style={styles.name}>
      {text}
    </Text>
  );
  return (
    <>
      <View
        testID={header ? 'accountSelectorHeader' : 'accountSelectorItem'}
        style={[styles.row, header && styles.header, drawerPadding]}
      >
        {!account && (
          <>
            <Icon name={IconName.Add} size={17} color={colors.interactiveSuccess} />
            {renderName(lang(labels.newAccount))}
          </>
        )}
        {account?.account_id === ALL_ACCOUNTS_ID && renderName(account.name)}
        {account && account.account_id !== ALL_ACCOUNTS_ID && (
          <>
            <View style={[styles.label, (smallMode || isXSmall) && styles.narrowLabel]}>
              {renderName(account.name)}
              {getAccountBadge(account.account_type)}
            </View>
            {balance !== undefined && (
              <View testID="accountSelectorOptionBalance" style={styles.balance}>
                <Text size={TextSize.size12} weight={TextWeight.Medium} variant={textVariant}>
                  {balance}
                </Text>
                <Text size={TextSize.size12} weight={TextWeight.Light} variant={textVariant}>
                  {account.currency}
                </Text>
              </View>
            )}
          </>
        )}
      </View>
      {reason !== undefined && (
        <Text size={TextSize.size11} weight={TextWeight.Light} variant={TextVariant.Secondary} style={styles.reason}>
          {reason}
        </Text>
      )}
    </>
  );
}

/**
 * Returns the reason why an account can't be selected, translated if necessary. Returns an empty string if there is
 * none.
 */
export function getDisabledReason(message: DisabledMessage, lang: ReturnType<typeof useLocale>['lang']) {
  if (typeof message === 'string') return message;
  return typeof message === 'object' && message?.id
    ? lang({ id: message.id, defaultMessage: message.defaultMessage })
    : '';
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: GridBasis, paddingHorizontal: 2 * GridBasis },
  header: { flex: 1 },
  inDrawer: { paddingVertical: 12 },
  aboveReason: { paddingBottom: 0 },
  label: { flex: 1.7, flexDirection: 'row', alignItems: 'center', gap: GridBasis },
  // Wraps the badge below the name instead of truncating the name.
  narrowLabel: { flex: 1, flexWrap: 'wrap', rowGap: 0 },
  name: { flexShrink: 1 },
  // Only the name shrinks, because a truncated balance could lose its currency sign.
  balance: { flexShrink: 0, flexDirection: 'row', alignItems: 'center', gap: 4 },
  reason: { paddingHorizontal: 2 * GridBasis, paddingBottom: 12 },
});
