/*
 * Shows one filled order as a header and three sections: trading revenue, fees and trading profit.
 * The transaction comes from useTransactionSelector, and formatTransactionValues turns it into
 * display texts for both the header and the sections. buildDetailSections arranges these texts as
 * plain data, which OrderFill then renders line by line. Lines without a value disappear at the
 * very end, in SectionContent, so the builder can list every possible line without conditions.
 */
import { type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { type LocaleRecord, type MessageKey } from '~/design-system';
import {
  ContentColumn,
  Text,
  TextAlign,
  TextSize,
  TextVariant,
  TextWeight,
  useLocale,
  useTheme,
} from '~/design-system/older';
import { fillReasons } from '../engine/fillReasons';
import { type NativeTransaction } from '../engine/transactionsToMap';
import { useAccountInfoQuery } from '../engine/useAccountInfoQuery';
import { formatTransactionValues, getTransactionTitle } from '../shared/formatTransactionValues';
import { LoadingOrErrorView } from '../shared/LoadingOrErrorView';
import { BuySellBadge } from '../shared/BuySellBadge';
import { getSignedAmountVariant } from '../shared/getSignedAmountVariant';
import { useTransactionSelector } from './useTransactionSelector';

/**
 * Also used by the daily financing screen, so a change here affects both.
 */
export type TransactionDetailsProps = { accountID: string; transactionID: string };

/** Details of an order fill, with its profit and its costs. */
export function OrderFill({ accountID, transactionID }: TransactionDetailsProps) {
  const locale = useLocale();
  const { colors, navigation } = useTheme();
  const { transaction, hasFailed, isFetching, refetch } = useTransactionSelector(transactionID, accountID);
  // The currency comes from a separate query and may arrive after the transaction. The screen
  // doesn't wait for it and shows the titles without a currency until then.
  const currency = useAccountInfoQuery(accountID).data?.account?.currency;
  // All hooks must run before this return, since React relies on an unchanged order of hooks
  // between renders.
  if (!transaction) return <LoadingOrErrorView hasFailed={hasFailed} isFetching={isFetching} onRetry={refetch} />;
  return (
    <ScrollView style={{ backgroundColor: colors.backgroundPrimary }}>
      <ContentColumn>
        <Header transaction={transaction} />
        {buildDetailSections(transaction, locale, currency).map(({ titleKey, lines }) => (
          <View key={titleKey} style={[styles.section, { borderTopColor: navigation.colors.border }]}>
            <Text role="heading" aria-level={2} size={TextSize.size16} weight={TextWeight.Bold}>
              {locale.lang(titleKey)}
            </Text>
            {lines.map((line) => (
              <SectionContent key={line.titleKey} {...line} />
            ))}
          </View>
        ))}
      </ContentColumn>
    </ScrollView>
  );
}

/**
 * Shared by the header and the sections, so that both format the transaction in the same way.
 */
const fillFormatOptions = { showsZeroFees: true, showsFeeSigns: true };

function Header({ transaction }: { transaction: NativeTransaction }) {
  const locale = useLocale();
  const { lang } = locale;
  const { id, instrumentDisplayName, direction } = transaction;
  // The raw direction replaces the formatted one only if that is undefined. An empty text stays
  // empty and hides the badge below.
  const { directionT = direction, timePartT } = formatTransactionValues(transaction, locale, fillFormatOptions);
  const trigger = getTransactionTitle(transaction, locale);
  // A reason that fillReasons doesn't list gives undefined, which selects the closing label just
  // as false does. The same rule decides between the opening and closing price in
  // buildDetailSections.
  const hasOpened = fillReasons.get(transaction.reason)?.hasOpened;
  return (
    <View style={styles.header}>
      <Text role="heading" aria-level={1} size={TextSize.size18} weight={TextWeight.Bold}>
        {instrumentDisplayName}
      </Text>
      {!!directionT && (
        <View style={styles.badge}>
          <BuySellBadge direction={direction} size={TextSize.size14}>
            {directionT}
          </BuySellBadge>
        </View>
      )}
      {!!trigger && <Small>{`${lang(hasOpened ? 'open_trigger' : 'close_trigger')}: ${trigger}`}</Small>}
      <Small>{timePartT}</Small>
      <Small>{`${lang('ticket')}: ${id}`}</Small>
    </View>
  );
}

const Small = ({ children }: { children: ReactNode }) => (
  <Text size={TextSize.size14} align={TextAlign.Center}>
    {children}
  </Text>
);

/**
 * One line of a section as data. The fields are passed unchanged as the props of SectionContent.
 */
type TransactionDetail = {
  /**
   * Also serves as the React key of the line, so it must be unique within its section.
   */
  titleKey: MessageKey;
  /** Appended to the title, for example the account currency. */
  suffix?: string;
  /**
   * Text that is already formatted for display. SectionContent omits the line if it is missing or
   * empty.
   */
  value?: string;
  isBold?: boolean;
  /** Amount whose sign determines the colour of the value. */
  sign?: string;
};

/**
 * Pairs each formatted text with the raw amount it came from, because the sign has to be read from
 * the number and not from the localised text.
 */
function buildDetailSections(transaction: NativeTransaction, locale: LocaleRecord, currency: string | undefined) {
  const values = formatTransactionValues(transaction, locale, fillFormatOptions);
  const { totalFees, netPL } = transaction;
  const { pl, financing, guaranteedExecutionFee, commission } = values;
  const hasOpened = fillReasons.get(transaction.reason)?.hasOpened;
  // For the currency "EUR" this gives " (EUR)", with a leading space because it is joined directly
  // to the title. An unknown currency adds nothing.
  const suffix = currency ? ` (${currency})` : '';
  // The order here is the order on the screen. The section titles are React keys and must differ
  // from each other.
  const sections: { titleKey: MessageKey; lines: TransactionDetail[] }[] = [
    {
      titleKey: 'trading_revenue',
      lines: [
        { titleKey: hasOpened ? 'open_price' : 'close_price', value: values.priceT },
        { titleKey: 'units', value: values.unitsT },
        { titleKey: 'half_spread_cost', value: values.halfSpreadCostT },
        { titleKey: 'trade_profit_loss_abbr', suffix, value: values.plT, sign: pl },
      ],
    },
    {
      titleKey: 'fees',
      lines: [
        { titleKey: 'financing', value: values.financingT, sign: financing },
        { titleKey: 'gsl_premium', value: values.guaranteedExecutionFeeT, sign: guaranteedExecutionFee },
        { titleKey: 'commission', value: values.commissionT, sign: commission },
        { titleKey: 'total_fees', value: values.totalFeesT, sign: totalFees, isBold: true },
      ],
    },
    {
      titleKey: 'trading_profit',
      lines: [
        { titleKey: 'net_profit_loss_abbr', suffix, value: values.netPLT, sign: netPL },
        { titleKey: 'balance', value: values.accountBalanceT, isBold: true },
      ],
    },
  ];
  return sections;
}

/** Line with a title and a value. Renders nothing if there is no value. */
function SectionContent({ titleKey, suffix = '', value, isBold = false, sign }: TransactionDetail) {
  const { lang } = useLocale();
  // An empty string is omitted too, but the text "0" is truthy and stays visible, so a zero amount
  // keeps its line.
  if (!value) return null;
  // Shared by both texts, so that title and value always have the same size and weight.
  const textProps = { size: TextSize.size14, weight: isBold ? TextWeight.Bold : TextWeight.Regular };
  return (
    <View style={styles.line}>
      <Text {...textProps} style={styles.title}>
        {lang(titleKey) + suffix}
      </Text>
      <Text
        {...textProps}
        align={TextAlign.Right}
        variant={sign === undefined ? TextVariant.Primary : getSignedAmountVariant(sign)}
        style={styles.value}
      >
        {value}
      </Text>
    </View>
  );
}

/**
 * The automatic left margin of `value` pushes it to the right edge, even when a long title makes
 * it wrap onto a row of its own.
 */
const styles = StyleSheet.create({
  header: { alignItems: 'center', gap: 6, padding: 16 },
  badge: { alignItems: 'center' },
  section: { gap: 10, marginHorizontal: 16, paddingVertical: 16, borderTopWidth: 1 },
  line: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16 },
  title: { flexShrink: 1 },
  value: { marginLeft: 'auto' },
});
