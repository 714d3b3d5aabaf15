import { type OrderType, type Side } from '~/design-system';
import { type ValidationResult } from '../../data/calculations/validators';
import { type RiskManagementField } from '../../data/enumerations/trading';
import { type Levels } from '../../data/orders/buildOrderRequest';

/** What levels are calculated from, but for the market's prices, which an engine reads itself. */
export type LevelOrderInput = {
  /** The instrument's id. */
  instrument: string;
  pipLocation: number;
  contractSize: number;
  /** The currency in which profits arise. */
  profitCurrency?: string;
  side: Side;
  /** Missing for an open trade. */
  orderType?: OrderType;
  /** Of a pending order, or at which a trade was opened. */
  price?: number;
  /** In lots. */
  quantity: number;
  /** The account's balance and currency. */
  balance?: number;
  currency?: string;
};

/** A level as the user has entered it. */
export type EnteredLevel = { field: RiskManagementField; value: number };

/** The other ways to write a level. What is missing couldn't be derived. */
export type LevelCalculation = {
  values: Partial<Record<RiskManagementField, number>>;
  checks: Partial<Record<RiskManagementField, ValidationResult>>;
};

/** Derives a take profit and a stop loss from what was typed, on the device or on a server. */
export type LevelEngine = {
  /** What can be typed. */
  fields: RiskManagementField[];
  /** After the last key. */
  debounceMs: number;
  /** Answers at once or later, and again when there is news, until the returned function is called. */
  watch(
    order: LevelOrderInput,
    enteredLevels: Levels<EnteredLevel>,
    onResult: (levels: Levels<LevelCalculation>) => void,
  ): () => void;
  /** There is no level any more. */
  clear?(): void;
  /** For an engine that may fall silent: gives nothing when no answer has come in time. */
  settle?(): Promise<unknown>;
};
