import { type SelectedAccount } from '~/app-shell/trading-config';

/** Ids repeat between servers, and on some between live and practice accounts. */
export const getAccountKey = ({ id, server, fund }: Partial<Pick<SelectedAccount, 'id' | 'server' | 'fund'>>): string =>
  [server, fund, id].join(' ');
