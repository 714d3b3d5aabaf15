import { TransferMethod } from '../../core/accounts/TransferMethod';
import { type AllPaymentMethods, type TransferMethodConfig } from './TransferMethodConfig';

/** Returns the payment methods that are available in this currency, in the order of `list`. */
export const getAllowedPaymentMethods = (
  all: AllPaymentMethods | null | undefined,
  list: readonly TransferMethodConfig[],
  currency: string | undefined,
): TransferMethodConfig[] =>
  list.flatMap((entry) => {
    const limits = currency && all?.[entry.method]?.[currency];
    return limits ? [{ ...entry, maxDepositAmount: limits.maximum_amount }] : [];
  });

/** Payment methods that may be preselected, in order of preference. */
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

/** Returns the index of the selected payment method, or of the one to preselect. Returns -1 if there is neither. */
export function getInitialPaymentMethodIndex(
  selected: Pick<TransferMethodConfig, 'method'> | null | undefined,
  methods: readonly TransferMethodConfig[] = [],
) {
  const getIndex = (wanted: TransferMethod | undefined) => methods.findIndex(({ method }) => method === wanted);
  const selectedIndex = getIndex(selected?.method);
  return selectedIndex >= 0 ? selectedIndex : getIndex(preferredMethods.find((method) => getIndex(method) >= 0));
}

/**
 * Whether Braintree and Nuvei are both available. If so, a suffix is added to their names, because both accept cards.
 */
export const hasBraintreeAndNuvei = (all: AllPaymentMethods | null | undefined) =>
  !!all && TransferMethod.Braintree in all && TransferMethod.Nuvei in all;
