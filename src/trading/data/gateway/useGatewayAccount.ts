import { useAuth } from '~/app-shell/auth';
import { type Fund } from '~/app-shell/trading-config';
import { type AccessTokenGetter } from '~/platform/http';
import { useAccount } from '../account/AccountProvider';
import { useEnvironment } from '../environment/useEnvironment';

/** Everything that a request about an account needs. */
export type GatewayAccount = {
  getAccessToken: AccessTokenGetter;
  gateway: { uri: string };
  server: string;
  id: string;
  fund: Fund;
};

/**
 * Returns what requests about the selected account need, or undefined until the account has loaded. Don't send any
 * requests until then.
 */
export function useGatewayAccount(): GatewayAccount | undefined {
  const { getAccessToken } = useAuth();
  const { gateway } = useEnvironment();
  const { server, id, fund } = useAccount();
  return server && id && fund ? { getAccessToken, gateway, server, id, fund } : undefined;
}
