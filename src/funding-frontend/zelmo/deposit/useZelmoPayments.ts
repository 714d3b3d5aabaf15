import Big from 'big.js';
import { useAjax } from '../../core/api/useAjax';
import { type ZelmoAccount, type ZelmoPaymentProvider } from '../accounts/zelmoAccount';
import { ACCOUNTS_ENDPOINT } from '../accounts/useZelmoAccounts';
import { type ZelmoBankTransferDetails } from './BankTransferDetails';
import { type PaymentLimits } from './paymentLimits';

/** Payment that the user has to complete on the provider's page. */
export type ZelmoPayment = { url: string; payment_id?: string | null };

export function useZelmoPayments() {
  const { get, post } = useAjax();
  const encodeAccountName = ({ account_name }: ZelmoAccount) => encodeURIComponent(account_name);
  return {
    getLimits: (account: ZelmoAccount, provider: ZelmoPaymentProvider) =>
      get<PaymentLimits>(
        `${ACCOUNTS_ENDPOINT}/payment-limits?account=${encodeAccountName(account)}&provider=${provider}`,
      ),
    deposit: ({ account_name: account }: ZelmoAccount, amount: number, provider: ZelmoPaymentProvider) =>
      post<Partial<ZelmoPayment> | undefined>(`${ACCOUNTS_ENDPOINT}/deposit`, {
        account,
        amount: new Big(amount).toFixed(),
        provider,
        disclaimer: true,
      }),
    getBankTransfer: (account: ZelmoAccount) =>
      get<ZelmoBankTransferDetails>(`${ACCOUNTS_ENDPOINT}/bank-transfer?account=${encodeAccountName(account)}`),
  };
}
