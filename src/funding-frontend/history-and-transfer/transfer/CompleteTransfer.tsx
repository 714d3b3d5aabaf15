/*
 * Shows the result page of a finished transfer and hands its analytics events to `CompletePage`.
 * `CompleteTransfer` splits off the two callbacks and passes the remaining props unchanged to
 * `TransferSummary`, which turns accounts, amount and quote into the rows of a receipt. Nothing
 * here changes the transfer itself: the repeat button dispatches an action to the flow's reducer,
 * and leaving the page calls `onComplete`.
 */
import { type Dispatch, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { ButtonType, GridBasis, Text, TextAlign, TextSize, TextWeight } from '~/design-system/funding';
import { formatMoney, localiseDecimalSeparator, useHostType } from '~/page-kit';
import { now } from '~/platform/clock';
import { type FundingTradingAccount } from '../../core/accounts/FundingTradingAccount';
import { events } from '../../core/analytics/events';
import { GTM } from '../../core/analytics/GTM';
import { commonMessages } from '../../core/locales/commonMessages';
import { useDateFormatters } from '../../core/locales/useDateFormatters';
import { CompletePage } from '../../flow/CompletePage';
import { Summary } from '../../flow/Summary';
import { useCreateGtmRecord } from '../../payment-methods/steps/useCreateGtmRecord';
import { EnvBadge } from '../../ui-kit/EnvBadge';
import { PrintID } from '../../ui-kit/CompletePageButtons';
import { TransferAction, type TransferStateAction } from './transferState';
import { type TransferQuote } from './useTransfer';

type SummaryProps = {
  /** Amount in the source account's currency. */
  amount: number;
  sourceAccount: FundingTradingAccount;
  destinationAccount: FundingTradingAccount;
  /**
   * Null if nothing was converted. The summary then leaves out the amount and rate rows and shows
   * `amount` as the total.
   */
  conversionQuoteDetails: TransferQuote | null;
  transferReferenceNumber: number | string;
};
type Props = SummaryProps & { dispatch: Dispatch<TransferStateAction>; onComplete?: () => void };

export function CompleteTransfer({ dispatch, onComplete, ...transfer }: Props) {
  const { lang } = useLocale();
  const gtmRecord = useCreateGtmRecord();
  const isInApp = useHostType() === 'phone';
  // `gtm` is passed as a function, so the record isn't built during rendering but when the
  // function is called.
  return (
    <CompletePage
      printId={PrintID.transferSummary}
      events={[events.TRANSFER_COMPLETED]}
      gtm={() =>
        gtmRecord(transfer.destinationAccount, {
          category: GTM.CATEGORY_TRANSFER,
          event: GTM.TRANSFER_COMPLETE,
          amount: transfer.amount,
        })
      }
      repeatButton={{
        label: lang(commonMessages.transferAgain),
        // Uses the primary style in the app, because this is the only button there.
        type: isInApp ? ButtonType.Primary : undefined,
        event: events.TRANSFER_AGAIN,
        onPress: () => dispatch({ type: TransferAction.TRANSFER_AGAIN }),
        testID: 'transferAgainButton',
      }}
      leaveProperties={{ transfer: 'Transfer' }}
      leaveButton={{ testID: 'redirectToMyAccountButton' }}
      onLeave={onComplete}
    >
      <TransferSummary {...transfer} />
    </CompletePage>
  );
}

function TransferSummary({
  amount,
  sourceAccount,
  destinationAccount,
  conversionQuoteDetails: quote,
  transferReferenceNumber,
}: SummaryProps) {
  const { lang, locale } = useLocale();
  const { formatDateTime } = useDateFormatters();
  // `now` is passed as an initialiser, so React calls it when the summary mounts and the time
  // stays the same on later renders. It is the time at which the summary appeared, not one taken
  // from the transfer response.
  const [date] = useState(now);
  const { currency: from } = sourceAccount;
  const { currency: to } = destinationAccount;
  // Uses the source currency, because `amount` is what leaves the source account. The total below
  // uses `to` instead.
  const money = { currencyCode: from, locale, showCurrencySign: true, showCurrencyCode: true };
  // With a `multiply_rate` of 0.9 from USD to EUR, the second row pairs `1 USD` with `0.9 EUR`.
  // Without a quote this is null, and the `?? []` below adds no rows.
  const conversion = quote && [
    {
      label: lang(commonMessages.amount),
      value: formatMoney(amount, money),
      testID: 'amountRow',
    },
    {
      label: lang(commonMessages.conversionRate),
      value: `1 ${from} ${lang(commonMessages.per)} ${localiseDecimalSeparator(quote.multiply_rate, locale)} ${to}`,
      testID: 'conversionDetailsRow',
    },
  ];
  // The total is what the destination account receives. For 100 USD with a `destination_amount` of
  // 90, it shows 90 and EUR. Without a quote, the entered amount is labelled with `to`, which
  // relies on both accounts having the same currency.
  return (
    <Summary
      done
      heading={lang(commonMessages.transferConfirmed)}
      formattedAmount={localiseDecimalSeparator(quote?.destination_amount ?? amount, locale)}
      currency={to}
      testIDs={{ amount: 'totalAmount' }}
      rows={[
        { label: lang(commonMessages.transferFrom), value: <AccountName {...sourceAccount} /> },
        { label: lang(commonMessages.transferTo), value: <AccountName {...destinationAccount} /> },
        ...(conversion ?? []),
        { label: lang(commonMessages.date), value: formatDateTime(date) },
        {
          label: lang(commonMessages.transferSummaryTransferReference),
          value: String(transferReferenceNumber),
          testID: 'transfer-referenceId',
        },
      ]}
    />
  );
}

/**
 * The currency is nested in the name's `Text`, so both flow as one paragraph when a long name
 * wraps.
 */
const AccountName = ({ name, currency }: Pick<FundingTradingAccount, 'name' | 'currency'>) => (
  <View style={styles.account}>
    <Text size={TextSize.size14} align={TextAlign.Right} style={styles.accountName}>
      {`${name}  `}
      <Text size={TextSize.size14} weight={TextWeight.Light}>
        {currency}
      </Text>
    </Text>
    <EnvBadge />
  </View>
);

/**
 * `flexWrap` moves the badge to the next line if it doesn't fit beside the name, and `maxWidth`
 * keeps a long name inside the row.
 */
const styles = StyleSheet.create({
  account: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    rowGap: GridBasis / 2,
    maxWidth: '100%',
  },
  accountName: { maxWidth: '100%' },
});
