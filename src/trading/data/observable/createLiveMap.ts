type Listener = () => void;

/** The readers of one field of one entry, or under "*" those of all its fields. */
type FieldListeners<Entry> = {
  field: keyof Entry | '*';
  /** Replaced by each change, so that readers may come and go while they are called. */
  listeners: Listener[];
  /** Whether they are to be called at the end of the batch. */
  waiting: boolean;
};

/**
 * Entries that change many times a second, each read in many places. A change calls only the readers
 * of the fields that changed, and those of a batch once, when all of it is in place.
 */
export function createLiveMap<Entry extends object>() {
  const entries = new Map<string, Entry>();
  const readersOf = new Map<string, FieldListeners<Entry>[]>();
  let batch: FieldListeners<Entry>[] | undefined;

  const note = (id: string, before: Entry | undefined, after: Entry | undefined) => {
    for (const readers of readersOf.get(id) ?? []) {
      const { field, waiting } = readers;
      if (waiting || (field !== '*' && before?.[field] === after?.[field])) continue;
      readers.waiting = true;
      batch?.push(readers);
    }
  };

  const map = {
    get: (id: string): Entry | undefined => entries.get(id),

    set(id: string, entry: Entry) {
      if (!batch) {
        map.batch(() => map.set(id, entry));
        return;
      }
      const before = entries.get(id);
      entries.set(id, entry);
      if (before !== entry) note(id, before, entry);
    },

    clear() {
      map.batch(() => {
        const former = [...entries];
        entries.clear();
        for (const [id, entry] of former) note(id, entry, undefined);
      });
    },

    batch(change: () => void) {
      if (batch) {
        change();
        return;
      }
      const changed: FieldListeners<Entry>[] = (batch = []);
      try {
        change();
      } finally {
        batch = undefined;
        for (const readers of changed) readers.waiting = false;
      }
      for (const { listeners } of changed) for (const listener of listeners) listener();
    },

    /** Hears of changes of one field, or of any with "*", until the returned function is called. */
    subscribe(id: string, field: keyof Entry | '*', listener: Listener): () => void {
      const all = readersOf.get(id) ?? [];
      let readers = all.find((other) => other.field === field);
      if (!readers) {
        readers = { field, listeners: [], waiting: false };
        readersOf.set(id, [...all, readers]);
      }
      if (!readers.listeners.includes(listener)) readers.listeners = [...readers.listeners, listener];
      return () => {
        readers.listeners = readers.listeners.filter((other) => other !== listener);
        if (readers.listeners.length > 0) return;
        const rest = readersOf.get(id)?.filter((other) => other !== readers) ?? [];
        if (rest.length > 0) readersOf.set(id, rest);
        else readersOf.delete(id);
      };
    },

    /** How many read at present: where screens come and go, it comes back to where it was. */
    readerCount: () => [...readersOf.values()].flat().reduce((count, { listeners }) => count + listeners.length, 0),
  };
  return map;
}

export type LiveMap<Entry extends object> = ReturnType<typeof createLiveMap<Entry>>;
