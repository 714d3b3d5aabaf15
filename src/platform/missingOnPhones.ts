// Browsers and Node have `toSorted`; not every version of the phones' engine does. It can go when all do.
if (!('toSorted' in Array.prototype))
  // oxlint-disable-next-line no-extend-native
  Object.defineProperty(Array.prototype, 'toSorted', {
    configurable: true,
    writable: true,
    value<Item>(this: Item[], compare?: (one: Item, other: Item) => number) {
      // oxlint-disable-next-line unicorn/no-array-sort
      return [...this].sort(compare);
    },
  });
