import { type Fund, type TradingAccountType } from '~/app-shell/trading-config';
import { type DivisionId } from '../enumerations/DivisionId';

export const TradingExperience = { MARGIN: 'MARGIN', SPOT: 'SPOT' } as const;
export type TradingExperience = keyof typeof TradingExperience;

/** Tags that distinguish accounts on the same server. */
export const TradingAccountTag = {
  /** Crypto account held with an external custodian. */
  PAXOS: 'PAXOS',
  KGM: 'KGM',
} as const;

/** Trading account, as returned by the gateway. */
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

export type SelectedUserAccount = UserAccount & { type?: TradingAccountType };

export type UserExtended = {
  id: string;
  email: string;
  name: string;
  /** Undefined if the gateway returns no division. */
  division?: DivisionId;
  accounts: UserAccount[];
};
