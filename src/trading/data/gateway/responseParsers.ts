import { HttpError } from '~/platform/http';
import { removeNulls } from '~/platform/removeNulls';

// An answer that lacks what it is about fails like one that never came: shown as "nothing there", it would be a lie.

const createUnreadableError = (missingPart: string) =>
  new HttpError('ERR_UNREADABLE', `The gateway answered without ${missingPart}`);

/** The answer as a record that has at least these fields. */
export function parseRecord<Fields>(response: unknown, requiredFields: readonly (keyof Fields & string)[]): Fields {
  const missing = requiredFields.find((field) => (response as Partial<Fields> | null | undefined)?.[field] == null);
  if (missing) throw createUnreadableError(`"${missing}"`);
  return response as Fields;
}

/** One row of a list, or what is asked for by its id. */
export const parseRow = <Row>(response: unknown, requiredFields: readonly (keyof Row & string)[]) =>
  parseRecord<Row>(removeNulls(response), requiredFields);

/** The answer as a list whose rows have at least these fields. Empty entries are no rows. */
export function parseList<Row>(response: unknown, requiredFields: readonly (keyof Row & string)[]): Row[] {
  if (!Array.isArray(response)) throw createUnreadableError('a list');
  return response.filter((row) => row !== null).map((row) => parseRow<Row>(row, requiredFields));
}

/** The same for an answer that holds its list under `data`, with its place in the whole where it is a page. */
export function parsePage<Row>(response: unknown, requiredFields: readonly (keyof Row & string)[]) {
  const { data, ...paging } = parseRecord<{ data: unknown; offset?: number; limit?: number; count?: number }>(
    response,
    ['data'],
  );
  return { ...removeNulls(paging), data: parseList<Row>(data, requiredFields) };
}

/** Whether the server says that what was asked for doesn't exist. */
export const isNotFoundError = (error: unknown): boolean => error instanceof HttpError && error.status === 404;
