import { type OrderType, type Side } from '~/design-system';
import { type ValidationResult } from '../../data/calculations/validators';
import { type RiskManagementField } from '../../data/enumerations/trading';
import { type Levels } from '../../data/orders/buildOrderRequest';

/** Data for calculating a take profit and stop loss. Engines read the market prices themselves. */
export type LevelOrderInput = {
  /** Instrument ID. */
  instrument: string;
  pipLocation: number;
  contractSize: number;
  profitCurrency?: string;
  side: Side;
  /** Undefined for an open trade. */
  orderType?: OrderType;
  /** A pending order's entry price, or a trade's opening price. */
  price?: number;
  /** In lots. */
  quantity: number;
  /** Account balance and currency. */
  balance?: number;
  currency?: string;
};

export type EnteredLevel = { field: RiskManagementField; value: number };

/**
 * A take profit or stop loss in several units, with validation results. Values that couldn't be calculated are
 * undefined.
 */
export type LevelCalculation = {
  values: Partial<Record<RiskManagementField, number>>;
  checks: Partial<Record<RiskManagementField, ValidationResult>>;
};

/** Calculates take profit and stop loss from the user's input, on the device or on a server. */
export type LevelEngine = {
  /** Units in which a level can be entered. */
  fields: RiskManagementField[];
  /** Delay between the last keystroke and the calculation, in milliseconds. */
  debounceMs: number;
  /**
   * Calls `onResult` once the levels have been calculated, and again with each new result. `isPriceUpdate` is true if
   * the new result is only due to changed prices. Returns a function that stops the updates.
   */
  watch(
    order: LevelOrderInput,
    enteredLevels: Levels<EnteredLevel>,
    onResult: (levels: Levels<LevelCalculation>, isPriceUpdate?: boolean) => void,
  ): () => void;
  /** Called if there are no levels to calculate. */
  clear?(): void;
  /**
   * Only required if the engine might not respond. Waits for the current result, and resolves to `undefined` on
   * timeout.
   */
  settle?(): Promise<unknown>;
};
