/** Where each row starts, and after the last one the end of them all. */
export function getRowOffsets<Row>(rows: readonly Row[], heightOf: (row: Row, index: number) => number): number[] {
  const starts = [0];
  for (const [index, row] of rows.entries()) starts.push((starts[index] ?? 0) + heightOf(row, index));
  return starts;
}

/** The place of a row, as a list asks for it by `getItemLayout`. */
export function getRowLayout(starts: readonly number[], index: number) {
  const offset = starts[index] ?? 0;
  return { index, offset, length: (starts[index + 1] ?? offset) - offset };
}

/** The row that lies at an offset. */
export function findRowAtOffset(starts: readonly number[], offset: number): number {
  let low = 0;
  let high = Math.max(starts.length - 2, 0);
  while (low < high) {
    const middle = Math.ceil((low + high) / 2);
    if ((starts[middle] ?? 0) <= offset) low = middle;
    else high = middle - 1;
  }
  return low;
}
