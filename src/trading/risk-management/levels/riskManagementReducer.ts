/*
 * Holds the state transitions of the take profit and stop loss panel. Each of the two legs keeps
 * its raw value and field next to a segment, which has the text, status and message of the four
 * inputs. Actions that set an input go through one lookup table to find their leg and input, and
 * then rewrite the edited input together with the calculated ones. Levels from elsewhere and
 * initial levels share a simpler path that fills in a single input. State is copied on change and
 * never modified in place.
 */
import { InputStatus, TradingInputType } from '~/design-system';
import { toDecimalString } from '../../data/calculations/decimal';
import {
  type RiskManagementField,
  RiskManagementSection as RiskManagementSegmentType,
} from '../../data/enumerations/trading';
import { inputTypeByField } from './fields';
import {
  type LegName,
  type RiskManagementLegState,
  type RiskManagementSegmentState,
  type RiskManagementState,
} from './RiskManagementState';
import { type InputValidationState } from './translateLevelValidation';

export { RiskManagementSegmentType };

export const RiskManagementActionType = {
  SET_TAKE_PROFIT_PIPS: 'SET_TAKE_PROFIT_PIPS',
  SET_TAKE_PROFIT_PRICE: 'SET_TAKE_PROFIT_PRICE',
  SET_TAKE_PROFIT_PERCENT: 'SET_TAKE_PROFIT_PERCENT',
  SET_TAKE_PROFIT_HOME_CURRENCY: 'SET_TAKE_PROFIT_HOME_CURRENCY',
  SET_STOP_LOSS_PIPS: 'SET_STOP_LOSS_PIPS',
  SET_STOP_LOSS_PRICE: 'SET_STOP_LOSS_PRICE',
  SET_STOP_LOSS_PERCENT: 'SET_STOP_LOSS_PERCENT',
  SET_STOP_LOSS_HOME_CURRENCY: 'SET_STOP_LOSS_HOME_CURRENCY',
  SET_TP_ENABLED: 'SET_TP_ENABLED',
  SET_SL_ENABLED: 'SET_SL_ENABLED',
  SET_RISK_MANAGEMENT_ENABLED: 'SET_RISK_MANAGEMENT_ENABLED',
  SET_ACTIVE_TP_FIELD: 'SET_ACTIVE_TP_FIELD',
  SET_ACTIVE_SL_FIELD: 'SET_ACTIVE_SL_FIELD',
  CLEANUP_TAKE_PROFIT: 'CLEANUP_TAKE_PROFIT',
  CLEANUP_STOP_LOSS: 'CLEANUP_STOP_LOSS',
  UPDATE_SEGMENT_FROM_EXTERNAL: 'UPDATE_SEGMENT_FROM_EXTERNAL',
} as const;
type Type = keyof typeof RiskManagementActionType;

/** Calculated value. `null` clears the input, and `undefined` leaves it unchanged. */
type CalculatedValue = number | null;

export type RiskManagementFieldPayload = {
  /** Value of the changed input, in the unit given by `field`. */
  value?: number;
  field: RiskManagementField;
  /**
   * The calculated value of the edited input itself is ignored, since `value` takes its place. Its
   * validation is still used.
   */
  calculatedPips?: CalculatedValue;
  calculatedPrice?: CalculatedValue;
  calculatedPercent?: CalculatedValue;
  calculatedHomeCurrency?: CalculatedValue;
  pipsValidation?: InputValidationState;
  priceValidation?: InputValidationState;
  percentValidation?: InputValidationState;
  homeCurrencyValidation?: InputValidationState;
};

/**
 * The actions that set one input of one leg. They share a payload and are handled together in the
 * default case of the reducer.
 */
type FieldActionType = Exclude<
  Extract<Type, `SET_TAKE_PROFIT_${string}` | `SET_STOP_LOSS_${string}`>,
  'SET_TP_ENABLED' | 'SET_SL_ENABLED'
>;

export type RiskManagementAction =
  | { type: FieldActionType; payload: RiskManagementFieldPayload }
  | { type: 'SET_TP_ENABLED' | 'SET_SL_ENABLED' | 'SET_RISK_MANAGEMENT_ENABLED'; payload: boolean }
  | { type: 'SET_ACTIVE_TP_FIELD' | 'SET_ACTIVE_SL_FIELD'; payload?: TradingInputType }
  | { type: 'CLEANUP_TAKE_PROFIT' | 'CLEANUP_STOP_LOSS'; payload: { displayPrecision: number } }
  | {
      type: 'UPDATE_SEGMENT_FROM_EXTERNAL';
      payload: {
        segmentType: RiskManagementSegmentType;
        field: { value?: number | null; field: RiskManagementField };
      };
    };

const { Pips, Price, Percent, HomeCurrency } = TradingInputType;

/**
 * Leg and input that each action edits. The `Record` type makes the compiler demand an entry for
 * each new field action. The entries have to agree with the names that `createSetFieldAction` puts
 * together.
 */
const inputByAction: Record<FieldActionType, [LegName, TradingInputType]> = {
  SET_TAKE_PROFIT_PIPS: ['takeProfit', Pips],
  SET_TAKE_PROFIT_PRICE: ['takeProfit', Price],
  SET_TAKE_PROFIT_PERCENT: ['takeProfit', Percent],
  SET_TAKE_PROFIT_HOME_CURRENCY: ['takeProfit', HomeCurrency],
  SET_STOP_LOSS_PIPS: ['stopLoss', Pips],
  SET_STOP_LOSS_PRICE: ['stopLoss', Price],
  SET_STOP_LOSS_PERCENT: ['stopLoss', Percent],
  SET_STOP_LOSS_HOME_CURRENCY: ['stopLoss', HomeCurrency],
};

const legActionNames = { takeProfit: 'TAKE_PROFIT', stopLoss: 'STOP_LOSS' } as const;
const inputActionNames = {
  [Pips]: 'PIPS',
  [Price]: 'PRICE',
  [Percent]: 'PERCENT',
  [HomeCurrency]: 'HOME_CURRENCY',
} as const;

/**
 * Builds the action type from its parts: `stopLoss` and `Pips` give `SET_STOP_LOSS_PIPS`.
 * `satisfies` checks the resulting names against the known actions.
 */
export const createSetFieldAction = (leg: LegName, input: TradingInputType, payload: RiskManagementFieldPayload) =>
  ({ type: `SET_${legActionNames[leg]}_${inputActionNames[input]}`, payload }) satisfies RiskManagementAction;

/**
 * Compares with `undefined` and `null` explicitly, so that a calculated 0 is still shown.
 */
const toOptionalString = (value: number | null | undefined) =>
  value === undefined || value === null ? undefined : toDecimalString(value);

/**
 * The inputs start without a value, status or message. Only the price depends on the instrument's
 * precision.
 */
const createInitialSegment = (displayPrecision: number): RiskManagementSegmentState => ({
  enabled: false,
  [Pips]: { key: Pips, precision: 1 },
  [Price]: { key: Price, precision: displayPrecision },
  [Percent]: { key: Percent, precision: 1 },
  [HomeCurrency]: { key: HomeCurrency, precision: 1 },
});

/** Updates the edited input and the inputs calculated from it. */
function updateSegmentWithCalculatedFields(
  segment: RiskManagementSegmentState,
  edited: TradingInputType,
  payload: RiskManagementFieldPayload,
): RiskManagementSegmentState {
  const derived = {
    [Pips]: [payload.calculatedPips, payload.pipsValidation],
    [Price]: [payload.calculatedPrice, payload.priceValidation],
    [Percent]: [payload.calculatedPercent, payload.percentValidation],
    [HomeCurrency]: [payload.calculatedHomeCurrency, payload.homeCurrencyValidation],
  } satisfies Record<TradingInputType, [CalculatedValue | undefined, InputValidationState | undefined]>;

  const next = { ...segment };
  // If 15 pips are entered with a calculated price of 1.1017 and a percentage of `null`, pips
  // become '15', the price '1.1017' and the percentage empty. An omitted amount is skipped and
  // keeps its text, status and message.
  for (const key of Object.values(TradingInputType)) {
    const [calculated, validation] = derived[key];
    const isEdited = key === edited;
    if (!isEdited && calculated === undefined) continue;
    // Keeps an error until the next value has been validated. Otherwise, screen readers would announce it again after
    // each keystroke.
    const keepsError = isEdited && payload.value !== undefined && segment[key].status === InputStatus.Invalid;
    // An emptied input has no value left to validate, so its error is not kept.
    const defaultValidation = keepsError
      ? segment[key]
      : { status: isEdited ? InputStatus.Active : InputStatus.Default };
    // A validation result in the payload takes precedence. Without one, and unless an error is
    // kept, `message` is undefined here, which removes the previous message below.
    const { message, status }: Partial<InputValidationState> = validation ?? defaultValidation;
    next[key] = { ...segment[key], value: toOptionalString(isEdited ? payload.value : calculated), message, status };
  }
  return next;
}

/**
 * Applies an existing level, for example one that was changed on another device. Returns the same segment if there is
 * no level.
 */
function updateSegmentFields(
  segment: RiskManagementSegmentState,
  { value, field }: { value?: number | null; field?: RiskManagementField },
): RiskManagementSegmentState {
  const key = field && inputTypeByField[field];
  if (value === undefined || value === null || !key) return segment;
  const next = { ...segment };
  for (const other of [Price, HomeCurrency, Percent]) next[other] = { ...next[other], message: undefined };
  // Only the input of the given unit receives the value. The text of the other inputs is not
  // recalculated here.
  next[key] = { ...next[key], value: toOptionalString(value), status: InputStatus.Active };
  return next;
}

type InitialLevel = { value?: number | null; field: RiskManagementField };

/**
 * Treats 0 like a missing level, so the leg is disabled and its inputs stay empty. With a level,
 * the price input is the active one, even if `field` names another unit.
 */
const createInitialLeg = (displayPrecision: number, { value, field }: InitialLevel): RiskManagementLegState => ({
  value: value || undefined,
  field,
  enabled: Boolean(value),
  activeField: value ? Price : undefined,
  segment: updateSegmentFields(createInitialSegment(displayPrecision), { value: value || undefined, field }),
});

/** Levels that an order or trade already has. */
export type ExistingLevels = {
  takeProfit: { takeProfitValue?: number | null; takeProfitField: RiskManagementField };
  stopLoss: { stopLossValue?: number | null; stopLossField: RiskManagementField };
};

export function createInitialState({
  displayPrecision,
  takeProfit: { takeProfitValue, takeProfitField },
  stopLoss: { stopLossValue, stopLossField },
}: ExistingLevels & { displayPrecision: number }): RiskManagementState {
  const takeProfit = createInitialLeg(displayPrecision, { value: takeProfitValue, field: takeProfitField });
  const stopLoss = createInitialLeg(displayPrecision, { value: stopLossValue, field: stopLossField });
  return { takeProfit, stopLoss, riskManagementEnabled: takeProfit.enabled || stopLoss.enabled };
}

/**
 * Marks an input as focused without touching its value or message. Without an input, `activeField`
 * and `lastModified` are reset and the statuses stay as they are.
 */
function activate(leg: RiskManagementLegState, active: TradingInputType | undefined): RiskManagementLegState {
  const segment = { ...leg.segment, lastModified: active };
  // An invalid input stays invalid when focused.
  if (active && segment[active].status !== InputStatus.Invalid)
    segment[active] = { ...segment[active], status: InputStatus.Active };
  return { ...leg, activeField: active, segment };
}

/**
 * Leaves out `value`, `field` and `activeField`, so nothing of the previous level remains.
 */
const createEmptyLeg = ({ displayPrecision }: { displayPrecision: number }): RiskManagementLegState => ({
  enabled: false,
  segment: createInitialSegment(displayPrecision),
});

/**
 * Updates the state of the take profit and stop loss panel. Actions contain values that are already calculated and
 * messages that are already translated.
 */
export function riskManagementReducer(state: RiskManagementState, action: RiskManagementAction): RiskManagementState {
  switch (action.type) {
    // Changes only the flag. The leg keeps its values, so they are back when it is enabled again.
    case 'SET_TP_ENABLED':
      return { ...state, takeProfit: { ...state.takeProfit, enabled: action.payload } };
    case 'SET_SL_ENABLED':
      return { ...state, stopLoss: { ...state.stopLoss, enabled: action.payload } };
    // Doesn't change the `enabled` flags of the two legs.
    case 'SET_RISK_MANAGEMENT_ENABLED':
      return { ...state, riskManagementEnabled: action.payload };
    case 'SET_ACTIVE_TP_FIELD':
      return { ...state, takeProfit: activate(state.takeProfit, action.payload) };
    case 'SET_ACTIVE_SL_FIELD':
      return { ...state, stopLoss: activate(state.stopLoss, action.payload) };
    case 'CLEANUP_TAKE_PROFIT':
      return { ...state, takeProfit: createEmptyLeg(action.payload) };
    case 'CLEANUP_STOP_LOSS':
      return { ...state, stopLoss: createEmptyLeg(action.payload) };
    case 'UPDATE_SEGMENT_FROM_EXTERNAL': {
      const { segmentType, field } = action.payload;
      const name: LegName = segmentType === 'TAKE_PROFIT' ? 'takeProfit' : 'stopLoss';
      const leg = state[name];
      const segment = updateSegmentFields(leg.segment, field);
      // `updateSegmentFields` returns the same segment if there is no level to apply. Returning
      // the same state then tells consumers that compare references that nothing has changed.
      if (segment === leg.segment) return state;
      return { ...state, [name]: { ...leg, value: field.value ?? undefined, field: field.field, segment } };
    }
    default: {
      // The fallback to an empty array covers action types that are not in the table at run time.
      // They leave the state unchanged.
      const [name, edited] = inputByAction[action.type] ?? [];
      if (!name) return state;
      const leg = state[name];
      // The leg stores the number as entered, while the segment stores its text. Both are updated
      // together so that they describe the same level.
      const { value, field } = action.payload;
      const segment = updateSegmentWithCalculatedFields(leg.segment, edited, action.payload);
      return { ...state, [name]: { ...leg, value, field, segment } };
    }
  }
}
