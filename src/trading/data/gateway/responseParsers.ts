import { HttpError } from '~/platform/http';
import { removeNulls } from '~/platform/removeNulls';

// Responses without their main content are treated as errors, because screens would otherwise tell users that there is
// no data.

const createMissingDataError = (missingPart: string) =>
  new HttpError('ERR_UNREADABLE', `The gateway's response does not contain ${missingPart}`);

/** Returns the response as a record. Throws an error if a required field is missing. */
export function parseRecord<Fields>(response: unknown, requiredFields: readonly (keyof Fields & string)[]): Fields {
  const missing = requiredFields.find((field) => (response as Partial<Fields> | null | undefined)?.[field] == null);
  if (missing) throw createMissingDataError(`"${missing}"`);
  return response as Fields;
}

/** Parses a list row or a single resource, and omits null fields. */
export const parseRow = <Row>(response: unknown, requiredFields: readonly (keyof Row & string)[]) =>
  parseRecord<Row>(removeNulls(response), requiredFields);

/** Parses a list and skips null entries. Throws an error if it isn't a list or a row lacks a required field. */
export function parseList<Row>(response: unknown, requiredFields: readonly (keyof Row & string)[]): Row[] {
  if (!Array.isArray(response)) throw createMissingDataError('a list');
  return response.filter((row) => row !== null).map((row) => parseRow<Row>(row, requiredFields));
}

/** Parses a response whose list is in `data`. For pages, also returns the offset, limit and total count. */
export function parsePage<Row>(response: unknown, requiredFields: readonly (keyof Row & string)[]) {
  const { data, ...paging } = parseRecord<{ data: unknown; offset?: number; limit?: number; count?: number }>(
    response,
    ['data'],
  );
  return { ...removeNulls(paging), data: parseList<Row>(data, requiredFields) };
}

/** Whether the requested resource doesn't exist. */
export const isNotFoundError = (error: unknown): boolean => error instanceof HttpError && error.status === 404;
