import { type Listbox, type ListboxProps } from './ListboxProps';

const plainListbox: Listbox = { listProps: { role: 'list' }, getRowId: () => undefined };

/** Makes a list of options known to screen readers. Phones know no list boxes and have no keys to walk through one. */
export const useListbox = <Row>(_props: ListboxProps<Row>): Listbox => plainListbox;
