/*
 * Builds the summary that the confirmation page and the receipt share. Both pass the same
 * withdrawal; `confirmed` switches the heading, marks the summary as done and allows the reference
 * row. The headline shows what the user receives, while the rows list the amount and the fee it is
 * made up of.
 */
import Big from 'big.js';
import { useLocale } from '~/design-system';
import { formatMoney } from '~/page-kit';
import { commonMessages } from '../../core/locales/commonMessages';
import { Summary } from '../../flow/Summary';
import { useProcessingTimeIntl } from '../../payment-methods/methods/useTransferMethodConfig';
import { DestinationAccountName } from '../../payment-methods/steps/DestinationAccountName';
import { message } from '../../translations';
import { type WithdrawalRequest } from '../methods/WithdrawalDraft';
import { withdrawalMethod } from '../methods/withdrawalMethods';

type Props = {
  /**
   * A complete request instead of a draft, so amount and fee are both known and can be subtracted
   * without checks.
   */
  withdrawal: WithdrawalRequest;
  /** Whether the withdrawal has been accepted. The reference ID is only shown if it has. */
  confirmed?: boolean;
  /**
   * Without an ID, or with an empty one, the reference row is left out even if the withdrawal is
   * confirmed.
   */
  referenceId?: string;
};

/** Summary of the withdrawal, including the net amount and the processing time. */
export function WithdrawalSummary({ withdrawal, confirmed = false, referenceId }: Props) {
  const { lang, locale } = useLocale();
  // Can be undefined, in which case the processing time row is passed on without a value.
  const times = useProcessingTimeIntl({});
  // The headline is `amount` minus `fee`: 500 with a fee of 20 shows 480, above rows of 500 and
  // 20. The subtraction uses Big because plain numbers would turn 0.3 - 0.1 into
  // 0.19999999999999998.
  const { account, method, amount, fee } = withdrawal;
  // Formats in the currency of the trading account, which is also the currency of the headline.
  const money = (value: number) =>
    formatMoney(value, { currencyCode: account.currency, locale, showCurrencySign: true });
  return (
    <Summary
      heading={lang(
        confirmed
          ? commonMessages.withdrawalSummaryWithdrawalConfirmed
          : commonMessages.withdrawalSummaryConfirmWithdraw,
      )}
      amount={new Big(amount).minus(fee)}
      currency={account.currency}
      done={confirmed}
      testIDs={{ amount: 'withdrawSummaryAmount', currency: 'withdrawSummaryCurrency' }}
      rows={[
        {
          label: lang(commonMessages.withdrawFrom),
          value: <DestinationAccountName name={account.name} />,
          note: account.display_account_id,
          testID: 'withdrawSummaryAccount',
        },
        {
          label: lang(commonMessages.withdrawTo),
          value: withdrawalMethod(method.method).getPayeeName(withdrawal),
          testID: 'withdrawSummaryWithdrawTo',
        },
        { label: lang(message('withdrawal.amount')), value: money(amount) },
        { label: lang(commonMessages.withdrawalSummaryWithdrawFees), value: money(fee) },
        { label: lang(commonMessages.processingTime), value: times?.withdrawal[method.method] },
        ...(confirmed && referenceId
          ? [
              {
                label: lang(message('withdrawal.summary.withdraw.reference')),
                value: referenceId,
                // Misspelt, but automated tests rely on this ID.
                testID: 'refreneceIdRow',
              },
            ]
          : []),
      ]}
    />
  );
}
