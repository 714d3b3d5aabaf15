/*
 * Checks how the reducer builds and changes the take profit and stop loss state. Most tests replay
 * a list of actions on a state that has only a stop loss, and then inspect one leg. They pin down
 * the cases that are easy to break: a level of 0, `null` as opposed to a missing value, errors
 * that survive a focus change, and updates that change nothing.
 */
import { InputStatus, TradingInputType } from '~/design-system';
import { createInitialState, type RiskManagementAction, riskManagementReducer } from './riskManagementReducer';

const { Active, Default, Invalid } = InputStatus;
/**
 * Both levels are given as prices. A leg without a value starts disabled and empty.
 */
const createState = (takeProfitValue?: number, stopLossValue?: number) =>
  createInitialState({
    displayPrecision: 5,
    takeProfit: { takeProfitValue, takeProfitField: 'PRICE' },
    stopLoss: { stopLossValue, stopLossField: 'PRICE' },
  });
/**
 * Each call starts again from a stop loss of 1.2345 and no take profit, so calls within a test
 * don't affect each other.
 */
const applyActions = (...actions: RiskManagementAction[]) =>
  actions.reduce(riskManagementReducer, createState(undefined, 1.2345));

test('treats a take profit of 0 as no take profit', () => {
  const { takeProfit, stopLoss, riskManagementEnabled } = createState(0, 1.2345);
  expect(takeProfit).toMatchObject({ enabled: false, activeField: undefined, segment: { price: { precision: 5 } } });
  expect(stopLoss).toMatchObject({ enabled: true, activeField: 'price' });
  expect(stopLoss.segment.price).toMatchObject({ value: '1.2345', status: Active });
  // The second state has neither level, so the panel as a whole starts disabled.
  expect([riskManagementEnabled, createState(0).riskManagementEnabled]).toEqual([true, false]);
});

test('clears a take profit field if its calculated value is null', () => {
  const typed = { value: 15, field: 'PIPS' } as const;
  const priceValidation = { status: Invalid, message: 'too low' };
  // The second action sends `null` for the percentage, which clears it, but omits the amount,
  // which therefore keeps the value from the first action. That amount also shows that 1e-7 is
  // written as a plain decimal, without an exponent.
  const { segment, value, field } = applyActions(
    { type: 'SET_TAKE_PROFIT_PIPS', payload: { ...typed, calculatedPercent: 2, calculatedHomeCurrency: 1e-7 } },
    {
      type: 'SET_TAKE_PROFIT_PIPS',
      payload: { ...typed, calculatedPrice: 1.1017, calculatedPercent: null, priceValidation },
    },
  ).takeProfit;
  expect([value, field]).toEqual([15, 'PIPS']);
  expect(segment).toMatchObject({
    pips: { value: '15', status: Active },
    price: { value: '1.1017', status: Invalid, message: 'too low' },
    percent: { value: undefined, status: Default },
    homeCurrency: { value: '0.0000001', status: Default },
  });
});

test('keeps the values of a stop loss when it is disabled and enabled again', () => {
  const off: RiskManagementAction = { type: 'SET_SL_ENABLED', payload: false };
  const { stopLoss } = applyActions(off, { type: 'SET_SL_ENABLED', payload: true });
  expect(stopLoss).toEqual(createState(undefined, 1.2345).stopLoss);
  // Unlike disabling, a cleanup discards the value and the text of the inputs.
  const cleaned = applyActions({ type: 'CLEANUP_STOP_LOSS', payload: { displayPrecision: 5 } }).stopLoss;
  expect([cleaned.enabled, cleaned.value, cleaned.segment.price.value]).toEqual([false, undefined, undefined]);
});

test('keeps the value and error of a stop loss field when the user focuses it', () => {
  const invalidPrice = { field: 'PRICE', value: 9, priceValidation: { status: Invalid, message: 'too high' } } as const;
  const { stopLoss } = applyActions(
    { type: 'SET_STOP_LOSS_PRICE', payload: invalidPrice },
    { type: 'SET_ACTIVE_SL_FIELD', payload: TradingInputType.Pips },
    { type: 'SET_ACTIVE_SL_FIELD', payload: TradingInputType.Price },
  );
  // The pips input is still `Active` after the focus has moved on, because focusing an input
  // changes only the status of that input.
  expect(stopLoss).toMatchObject({
    activeField: 'price',
    segment: { lastModified: 'price', pips: { status: Active } },
  });
  expect(stopLoss.segment.price).toMatchObject({ value: '9', status: Invalid });
});

test('applies a take profit that was changed outside the form', () => {
  const state = createState();
  const createExternalUpdate = (value: number | undefined): RiskManagementAction => ({
    type: 'UPDATE_SEGMENT_FROM_EXTERNAL',
    payload: { segmentType: 'TAKE_PROFIT', field: { value, field: 'PRICE' } },
  });
  // Checks for the same object, not an equal one: an update without a level must not create a new
  // state.
  expect(riskManagementReducer(state, createExternalUpdate(undefined))).toBe(state);
  expect(riskManagementReducer(state, createExternalUpdate(1.3)).takeProfit).toMatchObject({
    value: 1.3,
    segment: { price: { value: '1.3' } },
  });
});
