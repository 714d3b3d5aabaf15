import { type TradingAccountType } from '~/app-shell/trading-config';
import { TradingAccountTag, type UserAccount } from '../../data/account/UserAccount';

/** Account type names as displayed on the account cards. */
export const AccountTypeName: Record<Exclude<TradingAccountType, 'KJ'>, string> = {
  KEL: 'Torvek',
  KGM: 'KGM',
  CRYPTO: 'Crypto',
  ZELMO: 'Zelmo',
  MARL: 'Marl',
  PT: 'PT',
};

export const TradingEngines = { MT5: 'MT5' } as const;

const accountTypeTags: readonly string[] = Object.values(TradingAccountTag);

/** Returns the account's tags, except for those that determine its type. */
export const getAccountSubTypes = ({ tags = [] }: Pick<UserAccount, 'tags'>): string[] =>
  tags.filter((tag) => !accountTypeTags.includes(tag));
