import { type Listbox, type ListboxProps } from './ListboxProps';

const plainListbox: Listbox = { listProps: { role: 'list' }, getRowId: () => undefined };

/** Makes a list of options accessible to screen readers. Phones support neither list boxes nor keyboard navigation. */
export const useListbox = <Row>(_props: ListboxProps<Row>): Listbox => plainListbox;
