/*
 * Shows the receipt of a PayPal deposit and supplies the analytics record for it. The amounts,
 * currencies and fee come from the payment in the deposit state, which must have been filled in
 * before this step is shown. The heading gives the net amount, while the rows list the gross
 * amount and the fee separately. Details that are missing appear as a dash, so the receipt still
 * renders when parts of the response are absent.
 */
import Big from 'big.js';
import { useLocale } from '~/design-system';
import { formatMoney } from '~/page-kit';
import { events } from '../../core/analytics/events';
import { GTM } from '../../core/analytics/GTM';
import { commonMessages } from '../../core/locales/commonMessages';
import { useDivisionConfig } from '../../core/user/DivisionConfigProvider';
import { useCurrentUser } from '../../core/user/UserProvider';
import { CompletePage } from '../../flow/CompletePage';
import { Summary } from '../../flow/Summary';
import { message } from '../../translations';
import { PrintID } from '../../ui-kit/CompletePageButtons';
import { PaypalLogo } from '../methods/PaypalLogo';
import { getPaypalProcessingTime } from '../methods/transferMethods';
import { type PaypalPaymentState } from '../state/otherPayments';
import { DestinationAccountName } from '../steps/DestinationAccountName';
import { type DepositStepProps } from '../steps/DepositStepProps';
import { useCreateGtmRecord } from '../steps/useCreateGtmRecord';
import { useCompletePageProps } from '../steps/useCompletePageProps';
import { useCreditedAccount } from './useCreditedAccount';

export function CompleteDeposit({ state, dispatch }: DepositStepProps) {
  const gtmRecord = useCreateGtmRecord();
  const { getRepeatButton, leaveProperties } = useCompletePageProps({ state, dispatch });
  const { amount, amountCurrency: currency = '' } = state.paypalPayment;
  // The receipt names the account that `useCreditedAccount` returns, which may be missing, whereas
  // the analytics record uses the account selected in the deposit details.
  const account = useCreditedAccount({ state, dispatch });
  return (
    <CompletePage
      printId={PrintID.paypal}
      events={[events.PAYPAL_COMPLETED]}
      gtm={() =>
        gtmRecord(state.depositDetails.selectedAccount, {
          category: GTM.CATEGORY_DEPOSIT,
          event: GTM.DEPOSIT_COMPLETE,
          method: GTM.METHOD_PAYPAL,
          amount,
          currency,
        })
      }
      repeatButton={getRepeatButton(events.PAYPAL_DEPOSIT_AGAIN)}
      leaveProperties={leaveProperties}
    >
      <DepositSummary {...state.paypalPayment} account={account} />
    </CompletePage>
  );
}

/** Returns the amount minus the fee. A fee in another currency isn't subtracted. */
export const calculateNetAmount = ({
  amount = 0,
  amountCurrency,
  fee = 0,
  feeCurrency = amountCurrency,
}: PaypalPaymentState) => (feeCurrency === amountCurrency ? new Big(amount).minus(fee) : new Big(amount));

function DepositSummary(payment: PaypalPaymentState) {
  const { lang, locale } = useLocale();
  const time = usePaypalProcessingTime();
  const { account, amount, fee } = payment;
  // The payment's own currency comes first, then that of the credited account. A fee without a
  // currency is shown in the same one.
  const currency = payment.amountCurrency ?? account?.currency ?? '';
  const { feeCurrency = currency } = payment;
  // Tests for undefined and not for a falsy value, so an amount or fee of 0 is still formatted as
  // money.
  const formatAmount = (value: number | undefined, currencyCode: string) =>
    value === undefined
      ? '-'
      : formatMoney(value, { currencyCode, locale, showCurrencySign: true, showCurrencyCode: true });
  // An unknown amount must bypass `calculateNetAmount`, which would treat it as 0 and present that
  // as the sum. The subtraction uses big.js because it is exact for decimals: 0.3 minus a fee of
  // 0.1 gives 0.2, where plain numbers give 0.19999999999999998.
  return (
    <Summary
      heading={lang(message('deposit.summary.deposit.confirmed'))}
      {...(amount === undefined ? { formattedAmount: '-' } : { amount: calculateNetAmount(payment) })}
      currency={currency}
      done
      rows={[
        {
          label: lang(commonMessages.depositTo),
          value: <DestinationAccountName name={account?.name ?? '-'} />,
          note: account?.display_account_id,
        },
        {
          label: lang(message('deposit.summary.payment.method')),
          value: <PaypalLogo width={75} height={20} />,
        },
        { label: lang(message('common.column.amount')), value: formatAmount(amount, currency) },
        {
          label: lang(commonMessages.withdrawalSummaryWithdrawFees),
          value: formatAmount(fee, feeCurrency),
          note: lang(message('paypal.feesInfo')),
        },
        { label: lang(commonMessages.processingTime), value: time },
      ]}
    />
  );
}

function usePaypalProcessingTime() {
  const { lang } = useLocale();
  const isOneStep = !!useDivisionConfig()?.oneStepDepositFlow;
  // The conditions are shared by the payment methods; the ACH advance has no bearing on a PayPal
  // deposit, so it is passed as false.
  const time = getPaypalProcessingTime({
    division: useCurrentUser()?.division_id,
    isAchAdvanceEnabled: false,
    isOneStep,
  });
  // Without a specific time for these conditions, the deposit is described as instant.
  return lang(time || message('duration.instant'));
}
