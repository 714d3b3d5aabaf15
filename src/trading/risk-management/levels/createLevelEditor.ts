import { InputStatus, type LocaleRecord, TradingInputType } from '~/design-system';
import { shallow } from 'zustand/shallow';
import { createStore } from 'zustand/vanilla';
import { type Cancel, runAfter } from '~/platform/clock';
import { roundForDisplay } from '../../data/calculations/decimal';
import { type Levels } from '../../data/orders/buildOrderRequest';
import { type SegmentChange } from '../../order-controls/levels/segment';
import { inputTypeByField } from './fields';
import { getFieldName } from './getFieldName';
import { type EnteredLevel, type LevelCalculation, type LevelEngine, type LevelOrderInput } from './LevelEngine';
import {
  createInitialState,
  createSetFieldAction,
  type ExistingLevels,
  type RiskManagementAction,
  riskManagementReducer,
} from './riskManagementReducer';
import { type LegName, type RiskManagementState } from './RiskManagementState';
import {
  translateBalanceValidation,
  translatePriceValidation,
  translateProfitValidation,
} from './translateLevelValidation';
import { getRiskManagementValidity } from './getRiskManagementValidity';

const legNames: LegName[] = ['takeProfit', 'stopLoss'];
const actionTypesByLeg = {
  takeProfit: { enable: 'SET_TP_ENABLED', activate: 'SET_ACTIVE_TP_FIELD', clean: 'CLEANUP_TAKE_PROFIT' },
  stopLoss: { enable: 'SET_SL_ENABLED', activate: 'SET_ACTIVE_SL_FIELD', clean: 'CLEANUP_STOP_LOSS' },
} as const;

const clearedCalculations = {
  calculatedPips: null,
  calculatedPrice: null,
  calculatedPercent: null,
  calculatedHomeCurrency: null,
};
const { Pips, Price, Percent, HomeCurrency } = TradingInputType;

const getLevelPrices = ({ takeProfit, stopLoss }: ExistingLevels) => ({
  takeProfit: takeProfit.takeProfitValue || undefined,
  stopLoss: stopLoss.stopLossValue || undefined,
});

type LevelEditorContext = { order: LevelOrderInput; lang: LocaleRecord['lang']; existing: ExistingLevels };
type LevelEditorOptions = LevelEditorContext & { engine: LevelEngine; displayPrecision: number };

/**
 * What one panel shows, and how it gets there: an edit stands at once, what follows from it comes from the engine when
 * the user pauses or wants to go on.
 */
export function createLevelEditor({ engine, displayPrecision, existing, order, lang }: LevelEditorOptions) {
  const store = createStore<{ levels: RiskManagementState; isPending: boolean }>(() => ({
    levels: createInitialState({ displayPrecision, ...existing }),
    isPending: false,
  }));
  const touched = new Set<LegName>();
  let cancelPause: Cancel | undefined;
  let stopWatching: Cancel | undefined;
  let waiting: (() => void)[] = [];

  const levelsNow = () => store.getState().levels;
  const dispatch = (...actions: RiskManagementAction[]) =>
    store.setState(({ levels }) => ({ levels: actions.reduce(riskManagementReducer, levels) }));
  const setPending = (isPending: boolean) => store.setState({ isPending });
  const priceMissing = () => ({ status: InputStatus.Invalid, message: lang('price_missing') });

  /** What was entered last into the legs that are on: the rest follows from it. */
  function typedLevels(): Levels<EnteredLevel> {
    const typed = legNames.map((leg): [LegName, EnteredLevel | undefined] => {
      const { enabled, field, value } = levelsNow()[leg];
      return [leg, enabled && field && value !== undefined ? { field, value } : undefined];
    });
    return Object.fromEntries(typed.filter(([, level]) => level));
  }

  function derive(
    leg: LegName,
    { field, value }: EnteredLevel,
    { values, checks }: LevelCalculation,
  ): RiskManagementAction {
    const { activeField } = levelsNow()[leg];
    const hasPrice = field === 'PRICE' || values.PRICE !== undefined;
    return createSetFieldAction(leg, inputTypeByField[field], {
      value,
      field,
      calculatedPips: values.PIPS ?? null,
      calculatedPrice: values.PRICE ?? null,
      calculatedPercent: values.BALANCE ?? null,
      calculatedHomeCurrency: values.PROFIT ?? null,
      pipsValidation: translatePriceValidation(checks.PIPS, lang, activeField === Pips),
      // Only a price can be sent.
      priceValidation: hasPrice ? translatePriceValidation(checks.PRICE, lang, activeField === Price) : priceMissing(),
      percentValidation: translateBalanceValidation(checks.BALANCE, lang, activeField === Percent),
      homeCurrencyValidation: translateProfitValidation(checks.PROFIT, lang, activeField === HomeCurrency),
    });
  }

  function stop() {
    cancelPause?.();
    stopWatching?.();
    stopWatching = undefined;
  }

  function settled() {
    setPending(false);
    const all = waiting;
    waiting = [];
    for (const go of all) go();
  }

  function calculate() {
    stop();
    const typed = typedLevels();
    if (!typed.takeProfit && !typed.stopLoss) {
      engine.clear?.();
      settled();
      return;
    }
    setPending(true);
    stopWatching = engine.watch(order, typed, (answer) => {
      const known = legNames.filter((leg) => typed[leg] && answer[leg]);
      dispatch(...known.map((leg) => derive(leg, typed[leg]!, answer[leg]!)));
      settled();
    });
  }

  /** Whatever is still on its way belongs to the former input. */
  function calculateSoon() {
    stop();
    setPending(true);
    cancelPause = runAfter(engine.debounceMs, calculate);
  }

  const clean = (leg: LegName) => ({ type: actionTypesByLeg[leg].clean, payload: { displayPrecision } }) as const;

  /** Somebody else may have moved the levels: those that the user hasn't touched go along. */
  function followExisting(next: ExistingLevels) {
    const [before, now] = [getLevelPrices(existing), getLevelPrices(next)];
    existing = next;
    const moved = legNames.filter((leg) => before[leg] !== now[leg] && !touched.has(leg));
    if (moved.length === 0) return;
    for (const leg of moved) {
      const field = { value: now[leg], field: 'PRICE' } as const;
      const segmentType = leg === 'takeProfit' ? 'TAKE_PROFIT' : 'STOP_LOSS';
      dispatch(
        clean(leg),
        { type: 'UPDATE_SEGMENT_FROM_EXTERNAL', payload: { segmentType, field } },
        { type: actionTypesByLeg[leg].enable, payload: now[leg] !== undefined },
      );
    }
    calculate();
  }

  return {
    store,

    start: () => {
      calculate();
      return stop;
    },

    /** Takes in what has changed around the levels. */
    follow: (next: LevelEditorContext) => {
      const former = order;
      ({ order, lang } = next);
      followExisting(next.existing);
      if (former.orderType !== order.orderType) {
        dispatch(...legNames.map(clean));
        calculate();
      } else if (!shallow(former, order)) calculateSoon();
    },

    expand: (isExpanded: boolean) => dispatch({ type: 'SET_RISK_MANAGEMENT_ENABLED', payload: isExpanded }),

    change: (leg: LegName, change: SegmentChange) => {
      const { lastModified, enabled } = change;
      const field = getFieldName(change);
      const isEdit = field && !lastModified;
      const isSwitched = enabled !== undefined && enabled !== levelsNow()[leg].enabled;

      if (lastModified) dispatch({ type: actionTypesByLeg[leg].activate, payload: lastModified });
      if (isEdit) {
        const input = inputTypeByField[field];
        const value = change[input] ? Number(change[input]) : undefined;
        dispatch(createSetFieldAction(leg, input, { value, field, ...(value === undefined && clearedCalculations) }));
      }
      if (isSwitched) dispatch({ type: actionTypesByLeg[leg].enable, payload: enabled });

      if (isEdit || isSwitched) touched.add(leg);
      if (isEdit) calculateSoon();
      else if (isSwitched) calculate();
    },

    /**
     * For whoever wants to go on: calculates what is still to be calculated and gives the prices of the levels that are
     * on and shown. Gives nothing when one of them can't be sent; its input says why. Nor when the engine is silent.
     */
    settle: async ({ allowsEmpty = false }: SettleLevelsOptions = {}): Promise<Levels<number> | undefined> => {
      calculate();
      // An edit in the meantime needs an answer of its own.
      while (store.getState().isPending) {
        if (!engine.settle) await new Promise<void>((go) => void waiting.push(go));
        else if (!(await engine.settle())) return undefined;
        else if (store.getState().isPending) calculate();
      }
      if (!levelsNow().riskManagementEnabled) return {};

      const isOn = (leg: LegName) => levelsNow()[leg].enabled;
      const priceOf = (leg: LegName) => levelsNow()[leg].segment.price.value;
      const empty = legNames.filter((leg) => isOn(leg) && !priceOf(leg) && levelsNow()[leg].value === undefined);
      if (!allowsEmpty)
        dispatch(
          ...empty.map((leg) => createSetFieldAction(leg, Price, { field: 'PRICE', priceValidation: priceMissing() })),
        );

      const { takeProfitPriceValid, stopLossPriceValid } = getRiskManagementValidity(levelsNow());
      if (takeProfitPriceValid === false || stopLossPriceValid === false) return undefined;
      return Object.fromEntries(
        legNames
          .filter((leg) => isOn(leg) && priceOf(leg))
          .map((leg) => [leg, roundForDisplay(Number(priceOf(leg)), displayPrecision)]),
      );
    },
  };
}

export type SettleLevelsOptions = {
  /** Whether a level that is on without any value means that there is to be none. */
  allowsEmpty?: boolean;
};
