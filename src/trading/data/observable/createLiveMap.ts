type Listener = () => void;

/** Listeners for one field of an entry, or for all fields if `field` is "*". */
type FieldListeners<Entry> = {
  field: keyof Entry | '*';
  /** Replaced on each change, so that listeners can be added and removed while they are being called. */
  listeners: Listener[];
  /** Whether the listeners will be called at the end of the batch. */
  isQueued: boolean;
};

/**
 * Creates a map for entries that change many times a second. Only listeners for changed fields are called. In a batch,
 * they are called once, after all changes.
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

    /**
     * Calls the listener whenever the given field changes, or when any field changes if `field` is "*". Returns a
     * function that unsubscribes.
     */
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

    /** Returns the number of listeners, to detect leaks. */
    listenerCount: () =>
      [...listenersById.values()].flat().reduce((count, { listeners }) => count + listeners.length, 0),
  };
  return map;
}

export type LiveMap<Entry extends object> = ReturnType<typeof createLiveMap<Entry>>;
