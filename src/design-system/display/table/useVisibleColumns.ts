/*
 * Keeps the user's choice of columns together with the list it was made from, and falls back to
 * the default columns while there is no choice.
 */
import { useState } from 'react';
import { type TableColumn } from './columns';

/**
 * `alwaysVisible` wins over `initialHidden` if both are set.
 */
const getInitiallyVisibleColumns = <Item extends object>(columns: readonly TableColumn<Item>[]) =>
  columns.filter(({ alwaysVisible, initialHidden }) => alwaysVisible || !initialHidden);

/** Tracks which columns are visible. A new list of columns resets the user's selection. */
export function useVisibleColumns<Item extends object>(columns: readonly TableColumn<Item>[]) {
  const [selection, setSelection] = useState<{ availableColumns: typeof columns; selectedColumns: typeof columns }>();
  // Lists are compared by identity, so callers must pass the same array between renders to keep
  // the selection.
  if (selection && selection.availableColumns !== columns) setSelection(undefined);
  return {
    visibleColumns: selection?.selectedColumns ?? getInitiallyVisibleColumns(columns),
    setVisibleColumns: (selectedColumns: typeof columns) =>
      setSelection({ availableColumns: columns, selectedColumns }),
  };
}
