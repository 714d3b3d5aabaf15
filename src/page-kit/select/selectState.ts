import { type ReactNode } from 'react';

export type SelectDrawerRequest = {
  id: string;
  /** Draws what the drawer shows, as it stood when the select opened. */
  renderer: () => ReactNode;
  height: number;
  /** The select always shows its list under its header, never the drawer. */
  selectAlways: boolean;
};
/** `opening` is another number each time. */
type RegisteredSelect = SelectDrawerRequest & { isClosing: boolean; opening: number };

/** The last opened one stands last, and the drawer shows it until it has gone. */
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

/** At least 250 high, else up to 0.7 of the layout; on a very low layout the first rule wins. */
export function drawerHeight(requested: number, layoutHeight: number) {
  return requested < 250 ? 250 : Math.min(requested, 0.7 * layoutHeight);
}
