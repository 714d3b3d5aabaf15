const MAX_DEPTH = 10;

/** A copy that JSON can hold: exceptions become records, and what lies deeper than `depth` is cut off. */
export function plainRecord(value: unknown, depth = MAX_DEPTH): unknown {
  if (typeof value === 'bigint' || typeof value === 'symbol') return String(value);
  if (typeof value === 'function') return undefined;
  if (typeof value !== 'object' || value === null) return value;
  if (depth === 0) return Array.isArray(value) ? '[…]' : '{…}';
  if (Array.isArray(value)) return value.map((item) => plainRecord(item, depth - 1));
  if (value instanceof Date) return Number.isNaN(value.getTime()) ? null : value.toISOString();
  const own = Object.entries(value).map(([name, field]) => [name, plainRecord(field, depth - 1)] as const);
  if (!(value instanceof Error)) return Object.fromEntries(own);
  return { name: value.name, message: value.message, stack: value.stack, ...Object.fromEntries(own) };
}
