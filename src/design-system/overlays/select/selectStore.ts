import { type ContextMenuProps, type SelectContextValue, type SelectProps } from './SelectContext';

export type SelectEntry = (SelectProps | ContextMenuProps) & { id: number };

export const isSelectEntry = (entry: SelectProps | ContextMenuProps): entry is SelectProps => 'value' in entry;

export const isSameSelection = (before: readonly string[], now: readonly string[]) =>
  before.length === now.length && before.every((value, index) => value === now[index]);

interface OpenLists {
  /** In order of opening; one that gets another choice moves to the end. */
  entries: readonly SelectEntry[];
  /** Whether the sheet that holds them on narrow windows is to be up. */
  expanded: boolean;
}

export interface SelectStore extends SelectContextValue {
  /** Lowers the sheet; what is open closes when it is down. */
  collapse: () => void;
  subscribe: (listener: () => void) => () => void;
  snapshot: () => OpenLists;
}

/** Keeps what is open. It stands outside React's state so that opening a list redraws nothing but the list. */
export function createSelectStore(): SelectStore {
  let lastId = 0;
  let lists: OpenLists = { entries: [], expanded: false };
  const listeners = new Set<() => void>();

  const setLists = (next: OpenLists) => {
    lists = next;
    listeners.forEach((notify) => notify());
  };
  const updateSelects = (entries: readonly SelectEntry[]) => setLists({ entries, expanded: entries.length > 0 });
  const getOtherEntries = (id: number) => lists.entries.filter((entry) => entry.id !== id);

  return {
    open(props) {
      lastId += 1;
      updateSelects([...lists.entries, { ...props, id: lastId }]);
      return lastId;
    },
    close: (id) => updateSelects(getOtherEntries(id)),
    update(id, props) {
      const existing = lists.entries.find((entry) => entry.id === id);
      const updated = { ...props, id };
      // An owner that is only drawn again must not raise a sheet that is on its way down.
      if (existing && isSelectEntry(existing) && isSelectEntry(props) && isSameSelection(existing.value, props.value))
        setLists({ ...lists, entries: lists.entries.map((entry) => (entry === existing ? updated : entry)) });
      else updateSelects([...getOtherEntries(id), updated]);
    },
    collapse: () => setLists({ ...lists, expanded: false }),
    subscribe(listener) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    snapshot: () => lists,
  };
}
