import { TransferMethod } from '../../core/accounts/TransferMethod';
import { type AllPaymentMethods, type TransferMethodConfig } from './TransferMethodConfig';

/** The methods that an account in the currency can use, in the order of the list. */
export const getAllowedPaymentMethods = (
  all: AllPaymentMethods | null | undefined,
  list: readonly TransferMethodConfig[],
  currency: string | undefined,
): TransferMethodConfig[] =>
  list.flatMap((entry) => {
    const limits = currency && all?.[entry.method]?.[currency];
    return limits ? [{ ...entry, maxDepositAmount: limits.maximum_amount }] : [];
  });

/** What is chosen for a user who has not chosen. The other methods never are. */
const preferredMethods: readonly TransferMethod[] = [
  TransferMethod.PayflowACH,
  TransferMethod.Spreedly,
  TransferMethod.DBSPayNow,
  TransferMethod.DBSFast,
  TransferMethod.DBSBillPayment,
  TransferMethod.Braintree,
  TransferMethod.Nuvei,
  TransferMethod.Wire,
  TransferMethod.PayPal,
  TransferMethod.CreditAdjustment,
  TransferMethod.DebitAdjustment,
];

/** The place of the chosen method in the list, or of the one to begin with; -1 without either. */
export function getInitialPaymentMethodIndex(
  selected: Pick<TransferMethodConfig, 'method'> | null | undefined,
  methods: readonly TransferMethodConfig[] = [],
) {
  const getIndex = (wanted: TransferMethod | undefined) => methods.findIndex(({ method }) => method === wanted);
  const selectedIndex = getIndex(selected?.method);
  return selectedIndex >= 0 ? selectedIndex : getIndex(preferredMethods.find((method) => getIndex(method) >= 0));
}

/** Two processors take cards: their names need a suffix to be told apart. */
export const hasBraintreeAndNuvei = (all: AllPaymentMethods | null | undefined) =>
  !!all && TransferMethod.Braintree in all && TransferMethod.Nuvei in all;
