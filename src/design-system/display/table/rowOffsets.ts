/** Returns each row's offset, followed by the end of the last row. */
export function getRowOffsets<Row>(rows: readonly Row[], getHeight: (row: Row, index: number) => number): number[] {
  const offsets = [0];
  for (const [index, row] of rows.entries()) offsets.push((offsets[index] ?? 0) + getHeight(row, index));
  return offsets;
}

/** Returns a row's position in the format required by `getItemLayout`. */
export function getRowLayout(offsets: readonly number[], index: number) {
  const offset = offsets[index] ?? 0;
  return { index, offset, length: (offsets[index + 1] ?? offset) - offset };
}

/** Returns the index of the row at an offset. */
export function findRowAtOffset(offsets: readonly number[], offset: number): number {
  let low = 0;
  let high = Math.max(offsets.length - 2, 0);
  while (low < high) {
    const middle = Math.ceil((low + high) / 2);
    if ((offsets[middle] ?? 0) <= offset) low = middle;
    else high = middle - 1;
  }
  return low;
}
