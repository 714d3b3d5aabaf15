import { useState } from 'react';
import { type TableColumn } from './columns';

const getInitiallyVisibleColumns = <Item extends object>(columns: readonly TableColumn<Item>[]) =>
  columns.filter(({ alwaysVisible, initialHidden }) => alwaysVisible || !initialHidden);

/** The columns that show. Another list of columns starts anew, whatever the user chose. */
export function useVisibleColumns<Item extends object>(columns: readonly TableColumn<Item>[]) {
  const [choice, setChoice] = useState<{ among: typeof columns; chosen: typeof columns }>();
  if (choice && choice.among !== columns) setChoice(undefined);
  return {
    visibleColumns: choice?.chosen ?? getInitiallyVisibleColumns(columns),
    setVisibleColumns: (chosen: typeof columns) => setChoice({ among: columns, chosen }),
  };
}
