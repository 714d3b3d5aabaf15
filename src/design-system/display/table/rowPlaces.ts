/** Where each row starts, and after the last one the end of them all. */
export function rowStarts(count: number, heightOf: (index: number) => number): number[] {
  const starts = [0];
  for (let index = 0; index < count; index++) starts.push((starts[index] ?? 0) + heightOf(index));
  return starts;
}

/** The row that lies at an offset. */
export function rowAt(starts: readonly number[], offset: number): number {
  let low = 0;
  let high = Math.max(starts.length - 2, 0);
  while (low < high) {
    const middle = Math.ceil((low + high) / 2);
    if ((starts[middle] ?? 0) <= offset) low = middle;
    else high = middle - 1;
  }
  return low;
}
