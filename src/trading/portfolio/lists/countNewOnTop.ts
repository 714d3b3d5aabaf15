/** How many rows stand above those that were there before. */
export function countNewOnTop(before: readonly { id: string }[], after: readonly { id: string }[]): number {
  if (before.length === 0) return 0;
  const known = new Set(before.map(({ id }) => id));
  const first = after.findIndex(({ id }) => known.has(id));
  return first === -1 ? after.length : first;
}
