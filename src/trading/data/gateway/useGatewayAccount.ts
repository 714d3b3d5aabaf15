import { useAuth } from '~/app-shell/auth';
import { type Fund } from '~/app-shell/trading-config';
import { type AccessTokenGetter } from '~/platform/http';
import { useAccount } from '../account/AccountProvider';
import { useEnvironment } from '../environment/useEnvironment';

/** Data required for requests about an account. */
export type GatewayAccount = {
  getAccessToken: AccessTokenGetter;
  gateway: { uri: string };
  server: string;
  id: string;
  fund: Fund;
};

/**
 * Returns the data required for requests about the selected account, or undefined until it has loaded. Don't send any
 * requests until then.
 */
export function useGatewayAccount(): GatewayAccount | undefined {
  const { getAccessToken } = useAuth();
  const { gateway } = useEnvironment();
  const { server, id, fund } = useAccount();
  return server && id && fund ? { getAccessToken, gateway, server, id, fund } : undefined;
}
