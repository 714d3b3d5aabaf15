import { useAuth } from '~/app-shell/auth';
import { buildAccountUrl } from './accountRequests';
import { type mutationGatewayUrls } from './gatewayUrls';
import { useGatewayAccount } from './useGatewayAccount';

type ExecutionTemplate = (typeof mutationGatewayUrls.execution)[keyof typeof mutationGatewayUrls.execution];

/**
 * Returns the URL for changing an order or trade of the selected account or, without an ID, for creating one. `url` is
 * undefined if there is no account.
 */
export function useExecutionUrl(template: ExecutionTemplate, id?: string) {
  const { getAccessToken } = useAuth();
  const account = useGatewayAccount();
  const url = account && buildAccountUrl(account, template) + (id ? `/${encodeURIComponent(id)}` : '');
  return { url, getAccessToken };
}
