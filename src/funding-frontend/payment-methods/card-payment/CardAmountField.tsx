import { type TransferMethod } from '../../core/accounts/TransferMethod';
import { DepositAmountOptions, LimitType } from '../amount/amountOptions';
import { DepositAmount } from '../amount/DepositAmount';
import { useDepositConfig } from '../DepositConfig';
import { CardDailyOrMonthlyLimit } from '../limits/CardDailyOrMonthlyLimit';
import { DepositLimits } from '../limits/DepositLimits';
import { type DepositStepProps, getDestinationAccount } from '../steps/DepositStepProps';

type CardMethod = typeof TransferMethod.Braintree | typeof TransferMethod.Spreedly | typeof TransferMethod.Nuvei;

type Props = Pick<DepositStepProps, 'state' | 'depositLimit'> & {
  method: CardMethod;
  amount?: number;
  /** Remaining card allowance for the current period. Undefined if there is no limit. */
  remainingContribution?: number | null;
  onChange: (amount?: number) => void;
};

/** Amount field for card deposits. Checks the amount against the card limits. The deposit limit is only displayed. */
export function CardAmountField({ state, depositLimit, method, amount, remainingContribution, onChange }: Props) {
  const { showDepositLimit } = useDepositConfig();
  const { currency } = getDestinationAccount(state);
  const { allPaymentMethods, selectedPaymentMethod } = state.depositDetails;
  const { monthly_limit: monthly, daily_limit: daily } = allPaymentMethods?.[method]?.[currency] ?? {};
  const limit = monthly || daily;
  const limitType = monthly ? LimitType.Monthly : LimitType.Daily;
  const remaining = remainingContribution ?? undefined;
  const { predefinedAmountOptions } = DepositAmountOptions[method === 'braintree' ? 'braintree' : 'spreedly'];
  return (
    <DepositAmount
      amount={amount}
      onChange={onChange}
      currencyCode={currency}
      options={predefinedAmountOptions}
      remainingContribution={remaining}
      limit={limit}
      limitType={limitType}
      maxAmount={selectedPaymentMethod?.maxDepositAmount}
      slotMiddle={
        showDepositLimit && (
          <DepositLimits depositLimit={depositLimit}>
            {remaining !== undefined && limit !== undefined && (
              <CardDailyOrMonthlyLimit limitType={limitType} remainingValue={remaining} currency={currency} />
            )}
          </DepositLimits>
        )
      }
    />
  );
}

/** Whether the amount is within the card limit. Other limits are shown below the field and enforced by the back end. */
export const isCardAmountValid = (amount: number | undefined, remainingContribution?: number | null) =>
  !!amount && amount > 0 && remainingContribution !== 0 && !(remainingContribution && amount > remainingContribution);
