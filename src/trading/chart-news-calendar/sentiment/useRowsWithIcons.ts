import { useInstrumentsDetailsQuery } from '../../data/instruments/useInstrumentsDetailsQuery';

/** Adds the instruments' icons to the rows. `icons` is empty until the details have loaded. */
export function useRowsWithIcons<Row extends { id: string }>(rows: readonly Row[]): (Row & { icons: string[] })[] {
  const { data } = useInstrumentsDetailsQuery(rows.map(({ id }) => id));
  const icons = new Map(data?.map((instrument) => [instrument.id, instrument.icons ?? []]));
  return rows.map((row) => ({ ...row, icons: icons.get(row.id) ?? [] }));
}
