import { useAuth } from '~/app-shell/auth';
import { buildAccountUrl } from './accountRequests';
import { type mutationGatewayUrls } from './gatewayUrls';
import { useGatewayAccount } from './useGatewayAccount';

type ExecutionTemplate = (typeof mutationGatewayUrls.execution)[keyof typeof mutationGatewayUrls.execution];

/**
 * Returns the URL for changing an order or trade, or for creating one if `id` is omitted. `url` is undefined until the
 * account has loaded.
 */
export function useExecutionUrl(template: ExecutionTemplate, id?: string) {
  const { getAccessToken } = useAuth();
  const account = useGatewayAccount();
  const url = account && buildAccountUrl(account, template) + (id ? `/${encodeURIComponent(id)}` : '');
  return { url, getAccessToken };
}
