import { useAuth } from '~/app-shell/auth';
import { useAccount } from '../account/AccountProvider';
import { useEnvironment } from '../environment/useEnvironment';
import { getUrlWithParams, type mutationGatewayUrls } from './gatewayUrls';

type ExecutionTemplate = (typeof mutationGatewayUrls.execution)[keyof typeof mutationGatewayUrls.execution];

/** Where an order or trade of the selected account is written; without an id, where new ones go. */
export const getExecutionUrl = (
  gatewayUri: string,
  template: ExecutionTemplate,
  { server, id: accountId }: { server: string; id: string },
  id?: string,
): string =>
  `${gatewayUri}${getUrlWithParams(template, { server, accountId })}${id ? `/${encodeURIComponent(id)}` : ''}`;

/** `url` is missing while the account isn't known. */
export function useExecutionUrl(template: ExecutionTemplate, id?: string) {
  const { getAccessToken } = useAuth();
  const { gateway } = useEnvironment();
  const { server, id: accountId } = useAccount();
  const url = server && accountId ? getExecutionUrl(gateway.uri, template, { server, id: accountId }, id) : undefined;
  return { url, getAccessToken };
}
