/**
 * Turns callbacks into what a subscription reads; `start` gets the way to push and returns what ends it. Not an
 * async generator: one of those can't be ended while it waits for the next value.
 */
export function createSubscriptionIterator<Value>(
  start: (push: (value: Value) => void) => () => void,
): AsyncIterableIterator<Value> {
  const values: Value[] = [];
  const readers: ((result: IteratorResult<Value>) => void)[] = [];
  let ended = false;
  const stop = start((value) => {
    const reader = readers.shift();
    if (reader) reader({ value, done: false });
    else values.push(value);
  });
  const end = { value: undefined, done: true } as const;
  return {
    next: () => {
      if (ended) return Promise.resolve(end);
      if (values.length > 0) return Promise.resolve({ value: values.shift()!, done: false });
      return new Promise((resolve) => readers.push(resolve));
    },
    return: () => {
      if (!ended) stop();
      ended = true;
      for (const reader of readers.splice(0)) reader(end);
      return Promise.resolve(end);
    },
    [Symbol.asyncIterator]() {
      return this;
    },
  };
}
