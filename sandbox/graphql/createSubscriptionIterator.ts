/**
 * Converts callbacks to an async iterator for a subscription. `start` receives a function to push values, and returns a
 * function to end the subscription. An async generator wouldn't work, because it can't be ended while it waits for the
 * next value.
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
