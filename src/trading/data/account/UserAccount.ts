import { type Fund, type TradingAccountType } from '~/app-shell/trading-config';
import { type DivisionId } from '../enumerations/DivisionId';

export const TradingExperience = { MARGIN: 'MARGIN', SPOT: 'SPOT' } as const;
export type TradingExperience = keyof typeof TradingExperience;

/** Marks that tell accounts on one server apart. */
export const TradingAccountTag = {
  /** A crypto account held with the outside custodian. */
  PAXOS: 'PAXOS',
  KGM: 'KGM',
} as const;

/** One of the user's trading accounts, as the gateway lists it. */
export type UserAccount = {
  id: string;
  server: string;
  fund: Fund;
  currency: string;
  tags?: string[];
  division: DivisionId;
  experience?: TradingExperience;
  disabled?: boolean;
  /** Only what it holds may be closed or changed. */
  closeOnly?: boolean;
  displayName?: string;
};

/** The account the app works on. */
export type SelectedUserAccount = UserAccount & { type?: TradingAccountType };

export type UserExtended = {
  id: string;
  email: string;
  name: string;
  /** Where the user belongs; missing when the gateway lists none. */
  division?: DivisionId;
  accounts: UserAccount[];
};
