/*
 * Keeps the lots and the percentage of a trade reduction in step through a pure reducer. A change
 * to either input, or to the trade's size or limits, goes through `recalculateState`, which
 * derives the other input, the remaining lots and the validity of both. Selecting a field only
 * records it, and that choice decides which input is kept when the limits change later.
 * `SET_ALLOWED_LOTS_RANGE` has to come first, because the initial state only holds a placeholder
 * size and range.
 */
import { addDecimals } from '../../data/calculations/decimal';
import { ceilStep } from '../../data/calculations/orderUtilities';
import { type ReduceTradeField } from '../../data/enumerations/trading';

type AllowedRange = { min: number; max: number };
type Field = { value?: number; allowedRange: AllowedRange; isValid: boolean };

/** Quantity to close. Lots and percentage are calculated from each other. */
export type ReduceTradeFormValues = {
  lots: Field;
  /** Percentage of the whole trade. */
  percent: Field;
  lotsRemaining: number;
  /** Trade size, in lots. */
  position: number;
  /** Most recently selected field. */
  selectedField: ReduceTradeField;
};

export const initialReduceTradeFormState: ReduceTradeFormValues = {
  lots: { allowedRange: { min: 1, max: 1 }, isValid: true },
  percent: { allowedRange: { min: 0.01, max: 100 }, isValid: true },
  lotsRemaining: 0,
  position: 1,
  selectedField: 'QUANTITY',
};

type ReduceTradeFormAction =
  | { type: 'SET_ALLOWED_LOTS_RANGE'; payload: AllowedRange & { position: number } }
  | { type: 'CHANGE_LOTS' | 'CHANGE_PERCENT'; value?: number }
  | { type: 'SELECT_FIELD'; value: ReduceTradeField };

/**
 * An empty field counts as valid, so a missing value has to be checked separately.
 */
const isWithinRange = (value: number | undefined, { min, max }: AllowedRange) =>
  value === undefined || (value >= min && value <= max);

/** Calculates all values from one field. Percentages are converted to lots and rounded up to a tradable quantity. */
function recalculateState(
  state: ReduceTradeFormValues,
  input: number | undefined,
  field: ReduceTradeField,
): ReduceTradeFormValues {
  const { position, lots, percent } = state;
  // A minimum of 0 can't serve as a rounding step, so 0.01 lots is used instead.
  const step = lots.allowedRange.min || 0.01;
  const isQuantity = field === 'QUANTITY';
  // Both directions round up: 0.5 of 1.5 lots gives 33.34%, and 33% of 10 lots in steps of 1 gives
  // 4. An input that is empty or 0 leaves the other field empty.
  const derived = input
    ? isQuantity
      ? ceilStep((input / position) * 100, 0.01)
      : ceilStep((position * input) / 100, step)
    : undefined;
  const [newLots, newPercent] = isQuantity ? [input, derived] : [derived, input];
  // Rounding up can overshoot the trade: 100% of 1.23 lots in steps of 0.1 is 1.3, which leaves
  // -0.07 and makes the lots invalid.
  const lotsRemaining = addDecimals(position, -(newLots ?? 0));
  return {
    ...state,
    lots: { ...lots, value: newLots, isValid: isWithinRange(newLots, lots.allowedRange) && lotsRemaining >= 0 },
    percent: { ...percent, value: newPercent, isValid: isWithinRange(newPercent, percent.allowedRange) },
    lotsRemaining,
    selectedField: field,
  };
}

export function formValuesReducer(state: ReduceTradeFormValues, action: ReduceTradeFormAction): ReduceTradeFormValues {
  switch (action.type) {
    case 'SET_ALLOWED_LOTS_RANGE': {
      const { position, min, max } = action.payload;
      const { selectedField } = state;
      const next = { ...state, position, lots: { ...state.lots, allowedRange: { min, max } } };
      // The selected field keeps its value: at 50%, a trade that shrinks from 1.5 to 0.5 lots goes
      // from closing 0.75 to closing 0.25.
      const { value } = selectedField === 'QUANTITY' ? state.lots : state.percent;
      return recalculateState(next, value, selectedField);
    }
    case 'CHANGE_LOTS':
      return recalculateState(state, action.value, 'QUANTITY');
    case 'CHANGE_PERCENT':
      return recalculateState(state, action.value, 'PERCENT');
    case 'SELECT_FIELD':
      return { ...state, selectedField: action.value };
  }
}
