import { type Fund, type TradingAccountType } from '~/app-shell/trading-config';
import { type DivisionId } from '../enumerations/DivisionId';

export const TradingExperience = { MARGIN: 'MARGIN', SPOT: 'SPOT' } as const;
export type TradingExperience = keyof typeof TradingExperience;

/** Tags that distinguish accounts on the same server. */
export const TradingAccountTag = {
  /** A crypto account held with an external custodian. */
  PAXOS: 'PAXOS',
  KGM: 'KGM',
} as const;

/** One of the user's trading accounts, as returned by the gateway. */
export type UserAccount = {
  id: string;
  server: string;
  fund: Fund;
  currency: string;
  tags?: string[];
  division: DivisionId;
  experience?: TradingExperience;
  disabled?: boolean;
  /** Whether the user can close and change existing trades, but not open new ones. */
  closeOnly?: boolean;
  displayName?: string;
};

/** The account that is selected in the app. */
export type SelectedUserAccount = UserAccount & { type?: TradingAccountType };

export type UserExtended = {
  id: string;
  email: string;
  name: string;
  /** The user's division. Undefined if the gateway returns none. */
  division?: DivisionId;
  accounts: UserAccount[];
};
