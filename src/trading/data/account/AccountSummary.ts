import { type MarginCall } from '../enumerations/trading';

/** Balance, profit and margin of an account. Amounts are in the account currency. */
export type AccountSummary = {
  id?: string;
  balance?: number;
  /** Equity. */
  netAccountValue?: number;
  /** Value of a spot account's coins. Not the net asset value, which is `netAccountValue`. */
  netAssetsValue?: number;
  unrealisedPL?: number;
  /** Credit granted to the account. */
  bonus?: number;
  disabled?: boolean;
  margin?: {
    marginUsed?: number;
    marginAvailable?: number;
    /** As a percentage. Only meaningful while margin is used. */
    marginLevel?: number;
    marginCall?: MarginCall;
    marginCloseoutPercent?: number;
    marginLeverage?: number;
  };
  spot?: {
    /** Cash reserved for pending buy orders. */
    reservedAmount?: number;
    freeEquity?: number;
  };
};
