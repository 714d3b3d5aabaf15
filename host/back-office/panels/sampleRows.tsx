import { useState } from 'react';
import { Button, ButtonSize, ButtonType, type IconName } from '~/design-system';

type Action = { title: string; of: string; icon: IconName; onPress: () => void };

/** A button that fits into a cell. */
export const CellButton = ({ title, of, icon, onPress }: Action) => (
  <Button
    type={ButtonType.Transparent}
    size={ButtonSize.Small}
    icon={icon}
    aria-label={`${title} ${of}`}
    onPress={onPress}
  />
);

/** Rows of the page's own, which its buttons change. */
export function useEditableRows<Row extends object>(samples: readonly Row[]) {
  const [rows, setRows] = useState(samples);
  return {
    rows,
    change: (row: Row, changes: Partial<Row>) =>
      setRows((known) => known.map((one) => (one === row ? { ...one, ...changes } : one))),
    remove: (row: Row) => setRows((known) => known.filter((one) => one !== row)),
  };
}

export const sampleUsernames = ['amorgan', 'rmorgan', 'jneil', 'sokafor'];
