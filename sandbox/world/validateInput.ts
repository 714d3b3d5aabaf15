import * as v from 'valibot';
import { ApiError } from './apiError';

/** Returns the input if it matches the schema. Otherwise throws an `ApiError` that explains what is invalid. */
export function validateInput<Schema extends v.GenericSchema>(schema: Schema, value: unknown): v.InferOutput<Schema> {
  if (Array.isArray(value)) throw new ApiError('The body must be an object, not an array.');
  const result = v.safeParse(schema, value ?? {});
  if (result.success) return result.output;
  const [issue] = result.issues;
  const name = v.getDotPath(issue);
  if (issue.expected === 'never') throw new ApiError(`Unknown field: ${name}`);
  throw new ApiError(`${name ?? 'body'}: ${issue.message}`);
}
