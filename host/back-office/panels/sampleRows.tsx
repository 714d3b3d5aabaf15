/*
 * Shared helpers for the panels that work on sample data: an icon button for table cells, a hook
 * for editing rows in local state, and a list of usernames.
 */
import { useState } from 'react';
import { Button, ButtonSize, ButtonType, type IconName } from '~/design-system';

/**
 * The title and row name are joined into the accessible label, as in "Retry WIRE-1001", because
 * the button has only an icon.
 */
type Action = { title: string; rowName: string; icon: IconName; onPress: () => void };

export const CellButton = ({ title, rowName, icon, onPress }: Action) => (
  <Button
    type={ButtonType.Transparent}
    size={ButtonSize.Small}
    icon={icon}
    aria-label={`${title} ${rowName}`}
    onPress={onPress}
  />
);

/** Returns sample rows, and functions that change or remove a row. */
export function useEditableRows<Row extends object>(samples: readonly Row[]) {
  // `samples` is read on the first render only; passing another array later has no effect.
  const [rows, setRows] = useState(samples);
  return {
    rows,
    // Compares by identity and puts a new object in place of the row. A row object from before a
    // change no longer matches, and using it again changes nothing.
    change: (row: Row, changes: Partial<Row>) =>
      setRows((current) =>
        current.map((currentRow) => (currentRow === row ? { ...currentRow, ...changes } : currentRow)),
      ),
    remove: (row: Row) => setRows((current) => current.filter((currentRow) => currentRow !== row)),
  };
}

/**
 * The panels pick from this list with `index % 4`, so it needs at least four names; a fifth would
 * not be used.
 */
export const sampleUsernames = ['amorgan', 'rmorgan', 'jneil', 'sokafor'];
