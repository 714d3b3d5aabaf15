import Big from 'big.js';
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  Color,
  formatCurrencyNumber,
  Icon,
  IconName,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
  TooltipInPortal,
  TooltipPlacement,
  TooltipType,
} from '~/design-system/funding';
import { Badge, BadgeType, FundingDivision, getLabel, localiseDecimalSeparator, useRestoreLostFocus } from '~/page-kit';
import { commonMessages } from '../../core/locales/commonMessages';
import { useDateFormatters } from '../../core/locales/useDateFormatters';
import { type FundingMessage } from '../../translations';
import { type FundingHistoryTransfer } from './historyQuery';

export const FUNDING_HISTORY_TEST_ID = 'funding-history-table';
export const getCellTestId = (name: string) => `${FUNDING_HISTORY_TEST_ID}_column_${name}`;

type StatusBadgeConfig = { type: BadgeType; label: FundingMessage };

const statusBadges: Readonly<Record<string, StatusBadgeConfig | undefined>> = {
  canceled: { type: BadgeType.Red, label: commonMessages.transferStatusCanceled },
  completed: { type: BadgeType.Green, label: commonMessages.transferStatusCompleted },
  declined: { type: BadgeType.Red, label: commonMessages.transferStatusDeclined },
  initial: { type: BadgeType.Grey, label: commonMessages.transferStatusInitial },
  new: { type: BadgeType.Grey, label: commonMessages.transferStatusNew },
  pending: { type: BadgeType.Grey, label: commonMessages.transferStatusPending },
  returned: { type: BadgeType.Grey, label: commonMessages.transferStatusReturned },
  all: { type: BadgeType.Grey, label: commonMessages.all },
  'in flight': { type: BadgeType.Yellow, label: commonMessages.in_flight },
};

export function TransferStatusBadge({ status = '' }: Pick<FundingHistoryTransfer, 'status'>) {
  const { lang } = useLocale();
  const badge = statusBadges[status];
  return badge && <Badge type={badge.type} label={lang(badge.label).toUpperCase()} />;
}

/**
 * Status badge of a transfer that the user has just tried to cancel. Receives focus if it was lost because the cancel
 * button was removed.
 */
export const FocusedStatusBadge = ({ status }: Pick<FundingHistoryTransfer, 'status'>) => (
  <View {...useRestoreLostFocus<View>()}>
    <TransferStatusBadge status={status} />
  </View>
);

const types: Readonly<Record<string, FundingMessage | undefined>> = {
  deposit: commonMessages.deposit,
  withdrawal: commonMessages.transactionWithdrawal,
  subaccount_transfer: commonMessages.transfer,
};

const formatUnknownTransactionType = (text: string) =>
  text.charAt(0).toUpperCase() + text.slice(1).replaceAll('_', ' ');

export function TransactionType(transfer: { type?: string | null }) {
  const { lang } = useLocale();
  const type = transfer.type ?? '';
  const label = types[type];
  return <Text size={TextSize.size12}>{label ? lang(label) : formatUnknownTransactionType(type)}</Text>;
}

export function TransactionDate({ time }: { time?: string }) {
  const { formatDay, formatTime } = useDateFormatters();
  return (
    <View style={styles.lines}>
      <Text testID={getCellTestId('transaction_date')} size={TextSize.size12}>
        {time && formatDay(time)}
      </Text>
      <Text testID={getCellTestId('transaction_time')} size={TextSize.size10} variant={TextVariant.Secondary}>
        {time && formatTime(time)}
      </Text>
    </View>
  );
}

const accountKindByDiscriminator: Readonly<Record<string, 'bank' | 'card' | undefined>> = {
  plaid: 'bank',
  bank: 'bank',
  broker_client_account: 'bank',
  spreedly: 'card',
  braintree: 'card',
  aggregate_credit_card: 'card',
  credit_card: 'card',
};

/** Card number that the back end returns if the last digits are unknown. */
const UNKNOWN_CARD_NUMBER = '********None';

type NameProps = { discriminator?: string | null; transactionName?: string | null; testID: string };

/** Name of the account or card that sends or receives the money. */
export function TransactionName({ discriminator, transactionName, testID }: NameProps) {
  const { lang } = useLocale();
  const fullName = transactionName ?? '';
  const kind = fullName && discriminator ? accountKindByDiscriminator[discriminator] : undefined;
  const [bankName, number, currency] = kind === 'bank' ? fullName.split('#') : [];
  const debitCard = getLabel(commonMessages.paymentMethods.method, 'creditCard', FundingDivision.KC);
  const cardName = debitCard && fullName.replace(UNKNOWN_CARD_NUMBER, lang(debitCard).trim());
  const name = (kind === 'bank' && bankName) || (kind === 'card' && cardName) || fullName;
  return (
    <View style={styles.lines}>
      <Text testID={testID} size={TextSize.size12} numberOfLines={kind === 'bank' ? 1 : 2}>
        {name}
      </Text>
      {kind === 'bank' && (
        <View style={styles.row}>
          <Text size={TextSize.size12} weight={TextWeight.Light} variant={TextVariant.Secondary}>
            {currency}
          </Text>
          <Text size={TextSize.size12}>{number}</Text>
        </View>
      )}
    </View>
  );
}

const useFormatMoney = () => {
  const { locale } = useLocale();
  return (amount: string, currencyCode: string) =>
    formatCurrencyNumber(amount, { currencyCode, locale, showCurrencySign: true, showTrailingZeros: true });
};

type AmountProps = { amount?: string; currency?: string; bold?: boolean; testID: string };

export function Amount({ amount, currency, bold = false, testID }: AmountProps) {
  const money = useFormatMoney();
  return (
    <View style={styles.amount}>
      <Text
        testID={testID}
        size={TextSize.size12}
        weight={bold ? TextWeight.Bold : TextWeight.Regular}
        numberOfLines={1}
      >
        {amount && currency ? money(amount, currency) : ''}
      </Text>
      <Text size={TextSize.size12} weight={TextWeight.Light} numberOfLines={1}>
        {currency}
      </Text>
    </View>
  );
}

/** Amount received. If it differs from the amount paid, a tooltip explains why. */
export function TotalAmount(transfer: FundingHistoryTransfer) {
  const total = (
    <Amount
      bold
      amount={transfer.totalAmount}
      currency={transfer.totalAmount_currency}
      testID={getCellTestId('total_amount')}
    />
  );
  const reason = renderTotalExplanation(transfer);
  if (!reason) return total;
  return (
    <TooltipInPortal
      useTooltipContentWidth
      type={TooltipType.InfoDark}
      placement={TooltipPlacement.Bottom}
      content={reason}
    >
      <View style={styles.row}>
        {total}
        <Icon name={IconName.Info} size={16} color={Color.greyBlue400} />
      </View>
    </TooltipInPortal>
  );
}

function renderTotalExplanation(transfer: FundingHistoryTransfer): ReactNode {
  const { transaction_type: type, amount, totalAmount } = transfer;
  const { amount_currency: from, totalAmount_currency: to, conversion_rate: rate } = transfer;
  const { service_fee_amount: serviceFee, service_fee_currency: serviceCurrency } = transfer;
  const { merchant_fee_amount: merchantFee, merchant_fee_currency: merchantCurrency } = transfer;
  const isReduced = !!amount && !!totalAmount && amount !== totalAmount;
  if (type === 'deposit' && isReduced && merchantFee && merchantCurrency)
    return (
      <FeeTooltipContent label={commonMessages.merchantFee} feeAmount={merchantFee} feeCurrency={merchantCurrency} />
    );
  if (type === 'withdrawal' && isReduced && serviceFee && serviceCurrency)
    return (
      <FeeTooltipContent label={commonMessages.transactionFee} feeAmount={serviceFee} feeCurrency={serviceCurrency} />
    );
  if (type === 'subaccount_transfer' && from && to && rate && from !== to)
    return <TransferTooltipContent rate={rate} fromCurrency={from} toCurrency={to} />;
  return undefined;
}

type FeeProps = { label: FundingMessage; feeAmount: string; feeCurrency: string };

function FeeTooltipContent({ label, feeAmount, feeCurrency }: FeeProps) {
  const { lang } = useLocale();
  const money = useFormatMoney();
  return (
    <View>
      <Text size={TextSize.size13} weight={TextWeight.Bold} variant={TextVariant.Light}>
        {lang(label)}
      </Text>
      <Text size={TextSize.size13} weight={TextWeight.Light} variant={TextVariant.Quaternary}>
        {`${money(feeAmount, feeCurrency)} ${feeCurrency}`}
      </Text>
    </View>
  );
}

type RateProps = { rate: string; fromCurrency: string; toCurrency: string };

function TransferTooltipContent({ rate, fromCurrency, toCurrency }: RateProps) {
  const { lang, locale } = useLocale();
  const number = Number.parseFloat(rate);
  if (!number) return null;
  const formattedRate = localiseDecimalSeparator(rate, locale);
  const formattedInverseRate = localiseDecimalSeparator(new Big(1).div(number).toFixed(5), locale);
  const lines = [
    `${formattedRate} (${fromCurrency}/${toCurrency})`,
    `1 ${fromCurrency} = ${formattedRate} ${toCurrency}`,
    `1 ${toCurrency} = ${formattedInverseRate} ${fromCurrency}`,
  ];
  return (
    <View>
      <Text size={TextSize.size13} weight={TextWeight.Bold} variant={TextVariant.Quaternary}>
        {lang(commonMessages.conversionRate)}
      </Text>
      {lines.map((line) => (
        <Text key={line} size={TextSize.size13} variant={TextVariant.Quaternary}>
          {line}
        </Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  lines: { gap: 4, maxWidth: '100%' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  amount: { flexDirection: 'row', alignItems: 'center', gap: 2 },
});
