import { type MarginCall } from '../enumerations/trading';

/** The figures of an account, in its currency. */
export type AccountSummary = {
  id?: string;
  balance?: number;
  /** Equity. */
  netAccountValue?: number;
  /** What a spot account's coins are worth. */
  netAssetsValue?: number;
  unrealisedPL?: number;
  /** Credit granted to the account. */
  bonus?: number;
  disabled?: boolean;
  margin?: {
    marginUsed?: number;
    marginAvailable?: number;
    /** In percent; it means something only while margin is used. */
    marginLevel?: number;
    marginCall?: MarginCall;
    marginCloseoutPercent?: number;
    marginLeverage?: number;
  };
  spot?: {
    /** Cash held back for pending orders to buy. */
    reservedAmount?: number;
    freeEquity?: number;
  };
};
