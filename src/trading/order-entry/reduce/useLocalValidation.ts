/*
 * Feeds the instrument's limits and the trade's current size into `formValuesReducer` and returns
 * its state with one handler for each input event. The range is applied while the state is
 * initialised, so the first render already has the real limits.
 */
import { useReducer, useState } from 'react';
import { getMaxVolume, type TradeSizeLimits } from '../../data/calculations/marginOrderCalculations';
import { formValuesReducer, initialReduceTradeFormState } from './formValuesReducer';

/** Manages the state of the form for reducing a trade. Recalculates the values if the trade's size changes. */
export function useLocalValidation({
  instrument,
  currentLots: position,
}: {
  instrument: TradeSizeLimits;
  currentLots: number;
}) {
  const { minTradeSize = 0 } = instrument;
  // The trade's own size caps the lots too: 1.5 lots can't be reduced by more than 1.5.
  const max = Math.min(getMaxVolume(instrument), position);
  const setRange = { type: 'SET_ALLOWED_LOTS_RANGE', payload: { min: minTradeSize, max, position } } as const;
  const [state, dispatch] = useReducer(formValuesReducer, initialReduceTradeFormState, (initial) =>
    formValuesReducer(initial, setRange),
  );
  // Joined into a string so that equal numbers compare as equal on each render. `lastRange` has to
  // be updated together with the dispatch, or rendering would loop.
  const range = [minTradeSize, max, position].join();
  const [lastRange, setLastRange] = useState(range);
  if (range !== lastRange) {
    setLastRange(range);
    dispatch(setRange);
  }
  return {
    state,
    onLotsChange: (value?: number) => dispatch({ type: 'CHANGE_LOTS', value }),
    onLotsFocus: () => dispatch({ type: 'SELECT_FIELD', value: 'QUANTITY' }),
    onPercentChange: (value?: number) => dispatch({ type: 'CHANGE_PERCENT', value }),
    onPercentFocus: () => dispatch({ type: 'SELECT_FIELD', value: 'PERCENT' }),
  };
}
