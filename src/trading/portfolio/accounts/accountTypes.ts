import { type TradingAccountType } from '~/app-shell/trading-config';
import { TradingAccountTag, type UserAccount } from '../../data/account/UserAccount';

/** What the cards call the kinds of account. */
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

/** What an account is besides its type: its tags, without those that tell the type. */
export const getAccountSubTypes = ({ tags = [] }: Pick<UserAccount, 'tags'>): string[] =>
  tags.filter((tag) => !accountTypeTags.includes(tag));
