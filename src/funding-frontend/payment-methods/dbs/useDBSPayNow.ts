import { useAjax } from '../../core/api/useAjax';

export function useDBSPayNow() {
  const { get } = useAjax();
  return {
    /**
     * Resolves to the content of the QR code for a payment into the account. Rejects if the response doesn't contain
     * it.
     */
    getQRCodeData: async (displayAccountId: string) => {
      const response = await get<{ code?: string }>(`api/v1/dbs/paynow/qrcode/${encodeURIComponent(displayAccountId)}`);
      if (!response?.code) throw new Error('The response contains no QR code');
      return response.code;
    },
  };
}
