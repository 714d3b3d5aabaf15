/*
 * Derives an account's type from its server and, on two servers, from its tags.
 */
import { TradingAccountType } from '~/app-shell/trading-config';
import { TradingAccountTag } from './UserAccount';

const accountTypeByServer: Record<string, TradingAccountType> = {
  zelmo: 'ZELMO',
  marl: 'MARL',
  'marl-demo': 'MARL',
  kj: 'KJ',
  'kj-demo': 'KJ',
  kpt: 'PT',
};

/** Returns the account type. The broker's own servers host several types, distinguished by their tags. */
export function mapServerAndTagsToType(
  server: string | undefined,
  tags: string[] = [],
): TradingAccountType | undefined {
  if (server === 'torvek' || server === 'torvek-demo') {
    // Checked first, so an account with both tags is `CRYPTO`, not `KGM`.
    if (tags.includes(TradingAccountTag.PAXOS)) return TradingAccountType.CRYPTO;
    return tags.includes(TradingAccountTag.KGM) ? TradingAccountType.KGM : TradingAccountType.KEL;
  }
  // A plain lookup would also find inherited keys: the server name `constructor` would return a
  // function instead of undefined.
  return server !== undefined && Object.hasOwn(accountTypeByServer, server) ? accountTypeByServer[server] : undefined;
}
