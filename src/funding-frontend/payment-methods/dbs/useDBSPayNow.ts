import { useAjax } from '../../core/api/useAjax';

export function useDBSPayNow() {
  const { get } = useAjax();
  return {
    /** The text of the QR code that pays into the account. Without one the call fails. */
    getQRCodeData: async (displayAccountId: string) => {
      const response = await get<{ code?: string }>(`api/v1/dbs/paynow/qrcode/${encodeURIComponent(displayAccountId)}`);
      if (!response?.code) throw new Error('The answer has no QR code');
      return response.code;
    },
  };
}
