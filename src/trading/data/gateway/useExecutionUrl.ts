import { useAuth } from '~/app-shell/auth';
import { buildAccountUrl } from './accountRequests';
import { type mutationGatewayUrls } from './gatewayUrls';
import { useGatewayAccount } from './useGatewayAccount';

type ExecutionTemplate = (typeof mutationGatewayUrls.execution)[keyof typeof mutationGatewayUrls.execution];

/** Where an order or trade of the selected account is written; without an id, where new ones go. No account, no `url`. */
export function useExecutionUrl(template: ExecutionTemplate, id?: string) {
  const { getAccessToken } = useAuth();
  const account = useGatewayAccount();
  const url = account && buildAccountUrl(account, template) + (id ? `/${encodeURIComponent(id)}` : '');
  return { url, getAccessToken };
}
