import { type SelectedAccount } from '~/app-shell/trading-config';

/**
 * Returns a unique key for an account. IDs aren't unique across servers or, on some servers, across live and practice
 * accounts.
 */
export const getAccountKey = ({ id, server, fund }: Partial<Pick<SelectedAccount, 'id' | 'server' | 'fund'>>): string =>
  [server, fund, id].join(' ');
