import { CacheKey } from '../../core/api/CacheProvider';
import { useAjax } from '../../core/api/useAjax';
import { requirePaymentId } from '../../payment-methods/steps/requirePaymentId';

/** Quote for a transfer between two currencies. Numbers may be decimal strings. */
export type TransferQuote = {
  transfer_quote_id: string;
  /** Amount in the destination currency for one unit of the source currency. */
  multiply_rate: number | string;
  /** Amount in the source currency for one unit of the destination currency. */
  divide_rate: number | string;
  source_amount: number | string;
  /** Amount received. */
  destination_amount?: number | string;
};

export type TransferQuoteRequest = {
  source_account_id: number;
  destination_account_id: number;
  amount_currency: string;
  amount: string;
};

export type TransferRequest = {
  source_account_id: number | string;
  destination_account_id: number | string;
  amount: number | string;
  currency: string;
  /** Only set for transfers between two currencies. */
  quote_id?: string;
};

const buildTransferBody = (request: TransferRequest) => ({
  source_account: { id: String(request.source_account_id) },
  destination_account: { id: String(request.destination_account_id) },
  amount: String(request.amount),
  currency: request.currency,
  ...(request.quote_id && { quote_id: request.quote_id }),
});

/** Returns the API calls for transfers between the user's accounts. */
export function useTransfer() {
  const { post } = useAjax();
  return {
    createTransferQuote: async (request: TransferQuoteRequest) => {
      const quote = await post<TransferQuote | undefined>('api/v1/transfer-quotes', request);
      const { transfer_quote_id: id, multiply_rate: rate, divide_rate: price, source_amount: amount } = quote ?? {};
      if (!quote || ![id, rate, price, amount].every(Boolean))
        throw new Error('The response contains no complete quote');
      return quote;
    },
    /** Resolves to the reference of the new transfer. */
    createSubaccountTransfer: async (request: TransferRequest) => {
      const response = await post<{ id: number | string }>('api/v1/subaccount-transfer', buildTransferBody(request), {
        keysToRefresh: [CacheKey.ACCOUNTS],
      });
      return requirePaymentId(response).id;
    },
    cancelTransfer: (reference: string) =>
      post<object>(
        `api/v1/account-transfers/cancel/${encodeURIComponent(reference)}`,
        {},
        {
          keysToRefresh: [CacheKey.ACCOUNTS],
        },
      ),
  };
}
