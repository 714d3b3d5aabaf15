// Some versions of the phones' JavaScript engine don't support `toSorted` yet. Remove this when all of them do.
if (!('toSorted' in Array.prototype))
  Object.defineProperty(Array.prototype, 'toSorted', {
    configurable: true,
    writable: true,
    value<Item>(this: Item[], compare?: (first: Item, second: Item) => number) {
      return [...this].sort(compare);
    },
  });
