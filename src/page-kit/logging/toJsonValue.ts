import { RequestError } from '../api/restClient';

const MAX_DEPTH = 10;

/** Removes the message from an error response, because it may contain user input such as a bank account number. */
function omitMessage(body: unknown) {
  if (typeof body !== 'object' || body === null) return undefined;
  const { message: _text, ...otherFields } = body as { message?: unknown };
  return otherFields;
}

/**
 * Returns a copy that can be converted to JSON. Errors become plain objects, and values nested more than `depth` levels
 * deep are truncated.
 */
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
