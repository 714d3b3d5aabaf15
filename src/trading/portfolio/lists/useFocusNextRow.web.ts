import { type RefObject, useEffect, useRef } from 'react';
import { type View } from 'react-native';
import { setFocusFallback } from '~/platform/focus';

/** Moves focus to the next row when the focused row is removed, for example because its trade was closed. */
export function useFocusNextRow(rows: readonly { id: string }[]): RefObject<View | null> {
  const list = useRef<View>(null);
  const last = useRef<{ focused?: HTMLElement; id?: string; rows: typeof rows }>({ rows });
  useEffect(() => {
    const element = list.current as unknown as HTMLElement;
    const rememberFocus = ({ target }: FocusEvent) => {
      last.current.focused = target as HTMLElement;
      last.current.id = last.current.focused.closest<HTMLElement>('[data-row-id]')?.dataset.rowId;
    };
    // Uses a DOM listener, because React doesn't report focus events when focus returns from a sheet.
    element.addEventListener('focusin', rememberFocus);
    return () => element.removeEventListener('focusin', rememberFocus);
  }, []);
  useEffect(() => {
    const { focused, id, rows: previousRows } = last.current;
    last.current.rows = rows;
    const previousIndex = previousRows.findIndex((row) => row.id === id);
    if (!focused || previousIndex < 0 || rows.some((row) => row.id === id)) return;
    const nextRow = rows[Math.min(previousIndex, rows.length - 1)];
    const element = list.current as unknown as HTMLElement;
    const nextRowControl =
      nextRow && element.querySelector<HTMLElement>(`[data-row-id="${CSS.escape(nextRow.id)}"] [tabindex="0"]`);
    const nextFocus = nextRowControl ?? element.querySelector<HTMLElement>('[tabindex="0"]');
    if (!nextFocus) return;
    if (document.activeElement === document.body) nextFocus.focus();
    // A sheet that was opened from the removed row may have focus. Without a fallback, it would try to return focus to
    // that row when it closes.
    else setFocusFallback(nextFocus, focused);
  }, [rows]);
  return list;
}
