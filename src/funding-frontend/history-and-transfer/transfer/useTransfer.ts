import { CacheKey } from '../../core/api/CacheProvider';
import { useAjax } from '../../core/api/useAjax';
import { requirePaymentId } from '../../payment-methods/steps/requirePaymentId';

/** What a transfer between two currencies gives. The figures are decimals. */
export type TransferQuote = {
  transfer_quote_id: string;
  /** What one unit of the source's currency buys. */
  multiply_rate: number | string;
  /** What one unit of the destination's currency costs. */
  divide_rate: number | string;
  source_amount: number | string;
  /** What arrives. */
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
  /** Only between two currencies. */
  quote_id?: string;
};

const buildTransferBody = (request: TransferRequest) => ({
  source_account: { id: String(request.source_account_id) },
  destination_account: { id: String(request.destination_account_id) },
  amount: String(request.amount),
  currency: request.currency,
  ...(request.quote_id && { quote_id: request.quote_id }),
});

/** Transfers between the user's own accounts. */
export function useTransfer() {
  const { post } = useAjax();
  return {
    createTransferQuote: async (request: TransferQuoteRequest) => {
      const quote = await post<TransferQuote | undefined>('api/v1/transfer-quotes', request);
      const { transfer_quote_id: id, multiply_rate: rate, divide_rate: price, source_amount: amount } = quote ?? {};
      if (!quote || ![id, rate, price, amount].every(Boolean)) throw new Error('The answer holds no whole quote');
      return quote;
    },
    /** Gives the reference of the new transfer. */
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
