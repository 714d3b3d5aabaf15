import { type SelectedAccount } from '~/app-shell/trading-config';

/**
 * Returns a unique key for an account. IDs repeat on different servers and, on some servers, between live and practice
 * accounts.
 */
export const getAccountKey = ({ id, server, fund }: Partial<Pick<SelectedAccount, 'id' | 'server' | 'fund'>>): string =>
  [server, fund, id].join(' ');
