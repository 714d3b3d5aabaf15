/*
 * Loads what the amount page needs to judge an amount: the fee and, for cards, the remaining
 * allowance. The method entry decides which requests are necessary, and both run in parallel
 * within one load.
 */
import { useLoadData } from '~/page-kit';
import { useAjax } from '../../core/api/useAjax';
import { useErrorHandling } from '../../core/errors/useErrorHandling';
import { type WithdrawalDraft } from '../methods/WithdrawalDraft';
import { withdrawalMethod } from '../methods/withdrawalMethods';
import { parseAmount } from '../rules/availableAmount';

type WithdrawalFee = { amount?: string; domestic_amount?: string };

/**
 * Loads the withdrawal fee. Also loads the amount that can still be withdrawn to the card, unless the card list
 * includes it.
 */
export function useWithdrawalFeeAndLimit(
  { card, bankAccount, account, method, paypal, fee: loadedFee }: WithdrawalDraft,
  isEnabled: boolean,
) {
  const { get, post } = useAjax();
  const { withErrorHandling } = useErrorHandling();
  const { fee, cards } = withdrawalMethod(method.method);
  const payee = card?.account_id ?? String(bankAccount?.account_id);
  const payer = String(account.account_id);

  async function getFee() {
    // Methods without a fee entry are free and send no request.
    if (!fee) return 0;
    // The draft keeps the fee of an amount that was already confirmed, so coming back from the
    // confirmation page doesn't request it again. A kept fee of 0 counts too.
    if (loadedFee !== undefined) return loadedFee;
    const body = { account_id: fee.feeAccount === 'source' ? payer : payee, transfer_method: fee.code };
    const request = post<WithdrawalFee | undefined>('/api/v1/fees', body);
    const response = await (fee.showsErrorBanner ? withErrorHandling(request) : request);
    const amount = parseAmount(response?.[fee.field]);
    // Throwing makes the load fail, so the user is offered a retry instead of a withdrawal with an
    // unknown fee.
    if (!amount) throw new Error('The response contains no valid fee');
    return amount.toNumber();
  }

  async function getAllowance() {
    // Without a details path, the allowance from the card list is used as it is.
    if (!cards?.detailsPath) return card?.allowance;
    const path = `${cards.detailsPath}/${encodeURIComponent(payee)}`;
    const details = await get<{ allowance?: number | string } | undefined>(path);
    if (!details) throw new Error('The response contains no card details');
    return details.allowance;
  }

  return useLoadData(async () => {
    // Null means that nothing was requested; callers must not take it for a fee of 0.
    if (!isEnabled) return null;
    const [amount, allowance] = await Promise.all([getFee(), getAllowance()]);
    return { fee: amount, allowance };
    // `paypal` is a new object after each selection, so reselecting the same account also reloads the data.
  }, [isEnabled, payee, paypal]);
}
