// Browsers and Node have `toSorted`; not every version of the phones' engine does. It can go when all do.
if (!('toSorted' in Array.prototype))
  Object.defineProperty(Array.prototype, 'toSorted', {
    configurable: true,
    writable: true,
    value<Item>(this: Item[], compare?: (first: Item, second: Item) => number) {
      return [...this].sort(compare);
    },
  });
