import { useAjax } from '../../core/api/useAjax';
import { type getLinkTokenRequestData } from './bankLink';

/** The back end's part in the bank link: it hands out the tokens that open a run. */
export function usePlaid() {
  const { post } = useAjax();
  return {
    createLinkToken: async (body: ReturnType<typeof getLinkTokenRequestData>) =>
      (await post<{ link_token?: string } | undefined>('/api/v2/plaid/link_token', body))?.link_token,
  };
}
