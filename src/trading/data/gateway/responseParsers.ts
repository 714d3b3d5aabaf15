import { HttpError } from '~/platform/http';
import { removeNulls } from '~/platform/removeNulls';

// An answer that lacks what it is about fails like one that never came: shown as "nothing there", it would be a lie.

const createUnreadableError = (lack: string) => new HttpError('ERR_UNREADABLE', `The gateway answered without ${lack}`);

/** The answer as a record that has at least these fields. */
export function parseRecord<Fields>(answer: unknown, needed: readonly (keyof Fields & string)[]): Fields {
  const missing = needed.find((field) => (answer as Partial<Fields> | null | undefined)?.[field] == null);
  if (missing) throw createUnreadableError(`"${missing}"`);
  return answer as Fields;
}

/** One row of a list, or what is asked for by its id. */
export const parseRow = <Row>(answer: unknown, needed: readonly (keyof Row & string)[]) =>
  parseRecord<Row>(removeNulls(answer), needed);

/** The answer as a list whose rows have at least these fields. Empty entries are no rows. */
export function parseList<Row>(answer: unknown, needed: readonly (keyof Row & string)[]): Row[] {
  if (!Array.isArray(answer)) throw createUnreadableError('a list');
  return answer.filter((row) => row !== null).map((row) => parseRow<Row>(row, needed));
}

/** The same for an answer that holds its list under `data`, with its place in the whole where it is a page. */
export function parsePage<Row>(answer: unknown, needed: readonly (keyof Row & string)[]) {
  const { data, ...place } = parseRecord<{ data: unknown; offset?: number; limit?: number; count?: number }>(answer, [
    'data',
  ]);
  return { ...removeNulls(place), data: parseList<Row>(data, needed) };
}

/** Whether the server says that what was asked for doesn't exist. */
export const isNotFoundError = (error: unknown): boolean => error instanceof HttpError && error.status === 404;
