import { useAjax } from '../../core/api/useAjax';
import { type getLinkTokenRequestData } from './bankLink';

/** Requests the tokens that open the bank link. */
export function usePlaid() {
  const { post } = useAjax();
  return {
    createLinkToken: async (body: ReturnType<typeof getLinkTokenRequestData>) =>
      (await post<{ link_token?: string } | undefined>('/api/v2/plaid/link_token', body))?.link_token,
  };
}
