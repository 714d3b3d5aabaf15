import { useOperatingSystem } from '~/page-kit';
import { CacheKey } from '../../core/api/CacheProvider';
import { useAjax } from '../../core/api/useAjax';

type CreateTransferResponse = { id?: number | string; return_url?: string };
/** The account ID proves that the payment was settled. The receipt doesn't need the other details. */
type SettledTransferResponse = { destination_account_id: string } & {
  [detail in 'amount' | 'amount_currency' | 'fee' | 'fee_currency']?: string | null;
};

function parseAmount(text?: string | null) {
  const amount = Number.parseFloat(text ?? '');
  return Number.isNaN(amount) ? undefined : amount;
}

/** Returns the API calls for deposits through PayPal. */
export function usePaypal() {
  const { post } = useAjax();
  const system = useOperatingSystem();
  return {
    /** Resolves to the transfer and the URL of the page where the user approves the payment. */
    createPaypalTransfer: async (accountId: string, amount: number, currency: string) => {
      const body = { destination_account: { id: accountId }, amount: String(amount), currency, platform_os: system };
      const response = await post<CreateTransferResponse | undefined>('api/v2/paypal/deposits', body);
      if (!response?.id || !response.return_url) throw new Error('The response contains no payment ID');
      return { url: response.return_url, transferId: String(response.id) };
    },
    confirmPaypalTransfer: async (transferId: string) => {
      const path = `api/v1/paypal/settle/${encodeURIComponent(transferId)}`;
      const response = await post<SettledTransferResponse | undefined>(
        path,
        {},
        { keysToRefresh: [CacheKey.ACCOUNTS] },
      );
      if (!response?.destination_account_id) throw new Error('The response contains no account ID');
      return {
        accountId: Number.parseFloat(response.destination_account_id),
        amount: parseAmount(response.amount),
        amountCurrency: response.amount_currency ?? undefined,
        fee: parseAmount(response.fee),
        feeCurrency: response.fee_currency ?? undefined,
      };
    },
  };
}

/** Whether the ID is safe in a URL path. An ID that consists of dots would change the path. */
export const isValidTransferId = (id: string | null | undefined): id is string => !!id && !/^\.+$/.test(id);
