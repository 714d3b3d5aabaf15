import { type OrderType, type Side } from '~/design-system';
import { type ValidationResult } from '../../data/calculations/validators';
import { type RiskManagementField } from '../../data/enumerations/trading';
import { type Levels } from '../../data/orders/buildOrderRequest';

/** Data from which levels are calculated. Engines read the market prices themselves. */
export type LevelOrderInput = {
  /** Id of the instrument. */
  instrument: string;
  pipLocation: number;
  contractSize: number;
  /** Currency of the instrument's profits. */
  profitCurrency?: string;
  side: Side;
  /** Undefined for an open trade. */
  orderType?: OrderType;
  /** Entry price of a pending order, or opening price of a trade. */
  price?: number;
  /** In lots. */
  quantity: number;
  /** Balance and currency of the account. */
  balance?: number;
  currency?: string;
};

/** Level as entered by the user. */
export type EnteredLevel = { field: RiskManagementField; value: number };

/** The same level in other units. Values that couldn't be calculated are missing. */
export type LevelCalculation = {
  values: Partial<Record<RiskManagementField, number>>;
  checks: Partial<Record<RiskManagementField, ValidationResult>>;
};

/** Calculates take profit and stop loss from the user's input, on the device or on a server. */
export type LevelEngine = {
  /** Units in which the user can enter a level. */
  fields: RiskManagementField[];
  /** Delay between the last keystroke and the calculation, in milliseconds. */
  debounceMs: number;
  /**
   * Calls `onResult` when the levels have been calculated, and again when they change. The returned function stops
   * this.
   */
  watch(
    order: LevelOrderInput,
    enteredLevels: Levels<EnteredLevel>,
    onResult: (levels: Levels<LevelCalculation>) => void,
  ): () => void;
  /** Called when there are no levels any more. */
  clear?(): void;
  /**
   * Only needed if the engine might not respond. Waits for the current result, and resolves to `undefined` after a
   * timeout.
   */
  settle?(): Promise<unknown>;
};
