import { useAjax } from '../../core/api/useAjax';
import { type getLinkTokenRequestData } from './bankLink';

/** Returns the API call that creates a Plaid link token. */
export function usePlaid() {
  const { post } = useAjax();
  return {
    createLinkToken: async (body: ReturnType<typeof getLinkTokenRequestData>) =>
      (await post<{ link_token?: string } | undefined>('/api/v2/plaid/link_token', body))?.link_token,
  };
}
