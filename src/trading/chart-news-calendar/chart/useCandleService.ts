/*
 * Shares one `CandleService` between all components that call the hook. The first call constructs
 * it, and later calls get the same instance.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { useAuth } from '~/app-shell/auth';
import { useAccount } from '../../data/account/AccountProvider';
import { useEnvironment } from '../../data/environment/useEnvironment';
import { CandleService } from './CandleService';

let service: CandleService | undefined;
const getCandleService = (...properties: ConstructorParameters<typeof CandleService>) =>
  (service ??= new CandleService(...properties));

/** Returns the app-wide candle service. It uses the account of the most recently rendered chart. */
export function useCandleService(): CandleService {
  const cache = useQueryClient();
  const { gateway } = useEnvironment();
  const { id, server } = useAccount();
  const { getAccessToken } = useAuth();
  const current = getCandleService(cache, gateway, id, server, getAccessToken);
  // `??=` ignores the arguments once the service exists, so a changed account, gateway or token
  // function reaches it only through this effect, which runs after rendering.
  useEffect(
    () => current.updateProperties(cache, gateway, id, server, getAccessToken),
    [current, cache, gateway, id, server, getAccessToken],
  );
  return current;
}
