import { type ReactNode } from 'react';

export type SelectDrawerRequest = {
  id: string;
  /** Renders the drawer's content with the props that the select had when it opened. */
  renderer: () => ReactNode;
  height: number;
  /** Whether the options are always in a list below the header instead of the drawer. */
  selectAlways: boolean;
};
/** `opening` increases each time a select opens. The drawer uses it as a key, to remount its content. */
type RegisteredSelect = SelectDrawerRequest & { isClosing: boolean; opening: number };

/** The most recently opened select is last. The drawer shows it until it has closed. */
export type SelectState = { registeredSelects: readonly RegisteredSelect[]; openedId?: string };

export const SelectAction = { Open: 'OPEN', Close: 'CLOSE', Closed: 'CLOSED' } as const;
export type SelectStateAction =
  | { type: typeof SelectAction.Open; payload: SelectDrawerRequest }
  | { type: typeof SelectAction.Close | typeof SelectAction.Closed; payload: string };

export const initialSelectState: SelectState = { registeredSelects: [] };

export function selectReducer(state: SelectState, action: SelectStateAction): SelectState {
  if (action.type === SelectAction.Open) {
    const opening = (state.registeredSelects.at(-1)?.opening ?? 0) + 1;
    const opened = { ...action.payload, isClosing: false, opening };
    const others = state.registeredSelects.filter(({ id }) => id !== opened.id);
    return { registeredSelects: [...others, opened], openedId: opened.id };
  }
  const isClosing = action.type === SelectAction.Close;
  return {
    registeredSelects: state.registeredSelects.map((select) =>
      select.id === action.payload ? { ...select, isClosing } : select,
    ),
    openedId: state.openedId === action.payload ? undefined : state.openedId,
  };
}

/**
 * Returns 250 px if the requested height is lower. Otherwise, returns the requested height, up to 70% of the layout's
 * height.
 */
export function drawerHeight(requested: number, layoutHeight: number) {
  return requested < 250 ? 250 : Math.min(requested, 0.7 * layoutHeight);
}
