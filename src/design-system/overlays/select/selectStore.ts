import { type ContextMenuProps, type SelectContextValue, type SelectProps } from './SelectContext';

export type SelectEntry = (SelectProps | ContextMenuProps) & { id: number };

export const isSelectEntry = (entry: SelectProps | ContextMenuProps): entry is SelectProps => 'value' in entry;

export const isSameSelection = (before: readonly string[], now: readonly string[]) =>
  before.length === now.length && before.every((value, index) => value === now[index]);

interface OpenLists {
  /**
   * Open lists and menus in the order in which they were opened. An entry moves to the end when its selection changes.
   */
  entries: readonly SelectEntry[];
  /** Whether a list or menu is open. Already false while the bottom sheet is closing. */
  expanded: boolean;
}

export interface SelectStore extends SelectContextValue {
  /** Closes the bottom sheet. The entries are closed after the animation. */
  collapse: () => void;
  subscribe: (listener: () => void) => () => void;
  snapshot: () => OpenLists;
}

/** Stores open lists and menus outside React state, so that opening a list re-renders only that list. */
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
      // A re-render of the parent component alone must not reopen a bottom sheet that is closing.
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
