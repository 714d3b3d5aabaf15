type Listener = () => void;

/** The readers of one field of one entry, or under "*" those of all its fields. */
type FieldListeners<Entry> = {
  field: keyof Entry | '*';
  /** Replaced by each change, so that readers may come and go while they are called. */
  listeners: Listener[];
  /** Whether they are to be called at the end of the batch. */
  isQueued: boolean;
};

/**
 * Entries that change many times a second, each read in many places. A change calls only the readers
 * of the fields that changed, and those of a batch once, when all of it is in place.
 */
export function createLiveMap<Entry extends object>() {
  const entries = new Map<string, Entry>();
  const listenersById = new Map<string, FieldListeners<Entry>[]>();
  let batch: FieldListeners<Entry>[] | undefined;

  const queueListeners = (id: string, before: Entry | undefined, after: Entry | undefined) => {
    for (const fieldListeners of listenersById.get(id) ?? []) {
      const { field, isQueued } = fieldListeners;
      if (isQueued || (field !== '*' && before?.[field] === after?.[field])) continue;
      fieldListeners.isQueued = true;
      batch?.push(fieldListeners);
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
      if (before !== entry) queueListeners(id, before, entry);
    },

    clear() {
      map.batch(() => {
        const previousEntries = [...entries];
        entries.clear();
        for (const [id, entry] of previousEntries) queueListeners(id, entry, undefined);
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
        for (const fieldListeners of changed) fieldListeners.isQueued = false;
      }
      for (const { listeners } of changed) for (const listener of listeners) listener();
    },

    /** Hears of changes of one field, or of any with "*", until the returned function is called. */
    subscribe(id: string, field: keyof Entry | '*', listener: Listener): () => void {
      const entryListeners = listenersById.get(id) ?? [];
      let fieldListeners = entryListeners.find((other) => other.field === field);
      if (!fieldListeners) {
        fieldListeners = { field, listeners: [], isQueued: false };
        listenersById.set(id, [...entryListeners, fieldListeners]);
      }
      if (!fieldListeners.listeners.includes(listener))
        fieldListeners.listeners = [...fieldListeners.listeners, listener];
      return () => {
        fieldListeners.listeners = fieldListeners.listeners.filter((other) => other !== listener);
        if (fieldListeners.listeners.length > 0) return;
        const remaining = listenersById.get(id)?.filter((other) => other !== fieldListeners) ?? [];
        if (remaining.length > 0) listenersById.set(id, remaining);
        else listenersById.delete(id);
      };
    },

    /** How many read at present: where screens come and go, it comes back to where it was. */
    readerCount: () => [...listenersById.values()].flat().reduce((count, { listeners }) => count + listeners.length, 0),
  };
  return map;
}

export type LiveMap<Entry extends object> = ReturnType<typeof createLiveMap<Entry>>;
