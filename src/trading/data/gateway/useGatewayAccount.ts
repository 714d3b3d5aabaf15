import { useAuth } from '~/app-shell/auth';
import { type Fund } from '~/app-shell/trading-config';
import { type AccessTokenGetter } from '~/platform/http';
import { useAccount } from '../account/AccountProvider';
import { useEnvironment } from '../environment/useEnvironment';

/** What a call for one account needs. */
export type GatewayAccount = {
  getAccessToken: AccessTokenGetter;
  gateway: { uri: string };
  server: string;
  id: string;
  fund: Fund;
};

/** Whom to ask for the selected account; nothing while it isn't known, and then nobody is asked. */
export function useGatewayAccount(): GatewayAccount | undefined {
  const { getAccessToken } = useAuth();
  const { gateway } = useEnvironment();
  const { server, id, fund } = useAccount();
  return server && id && fund ? { getAccessToken, gateway, server, id, fund } : undefined;
}
