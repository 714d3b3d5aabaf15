import { RequestError } from '../api/restClient';

const MAX_DEPTH = 10;

/** What a back end has said, but for its text: that may repeat what was typed, such as the number of a bank account. */
function omitMessage(body: unknown) {
  if (typeof body !== 'object' || body === null) return undefined;
  const { message: _text, ...otherFields } = body as { message?: unknown };
  return otherFields;
}

/** A copy that JSON can hold: exceptions become records, and what lies deeper than `depth` is cut off. */
export function toJsonValue(value: unknown, depth = MAX_DEPTH): unknown {
  if (typeof value === 'bigint' || typeof value === 'symbol') return String(value);
  if (typeof value === 'function') return undefined;
  if (typeof value !== 'object' || value === null) return value;
  if (depth === 0) return Array.isArray(value) ? '[…]' : '{…}';
  if (Array.isArray(value)) return value.map((item) => toJsonValue(item, depth - 1));
  if (value instanceof Date) return Number.isNaN(value.getTime()) ? null : value.toISOString();
  const fields = Object.entries(value).map(([name, field]) => {
    const safeField = name === 'data' && value instanceof RequestError ? omitMessage(field) : field;
    return [name, toJsonValue(safeField, depth - 1)] as const;
  });
  if (!(value instanceof Error)) return Object.fromEntries(fields);
  return { name: value.name, message: value.message, stack: value.stack, ...Object.fromEntries(fields) };
}
