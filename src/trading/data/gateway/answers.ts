import { HttpError } from '~/platform/http';
import { withoutNulls } from '~/platform/withoutNulls';

// An answer that lacks what it is about fails like one that never came: shown as "nothing there", it would be a lie.

const unreadable = (lack: string) => new HttpError('ERR_UNREADABLE', `The gateway answered without ${lack}`);

/** The answer as a record that has at least these fields. */
export function recordIn<Fields>(answer: unknown, needed: readonly (keyof Fields & string)[]): Fields {
  const missing = needed.find((field) => (answer as Partial<Fields> | null | undefined)?.[field] == null);
  if (missing) throw unreadable(`"${missing}"`);
  return answer as Fields;
}

/** One row of a list, or what is asked for by its id. */
export const rowIn = <Row>(answer: unknown, needed: readonly (keyof Row & string)[]) =>
  recordIn<Row>(withoutNulls(answer), needed);

/** The answer as a list whose rows have at least these fields. Empty entries are no rows. */
export function listIn<Row>(answer: unknown, needed: readonly (keyof Row & string)[]): Row[] {
  if (!Array.isArray(answer)) throw unreadable('a list');
  return answer.filter((row) => row !== null).map((row) => rowIn<Row>(row, needed));
}

/** The same for an answer that holds its list under `data`, with its place in the whole where it is a page. */
export function pageIn<Row>(answer: unknown, needed: readonly (keyof Row & string)[]) {
  const { data, ...place } = recordIn<{ data: unknown; offset?: number; limit?: number; count?: number }>(answer, [
    'data',
  ]);
  return { ...withoutNulls(place), data: listIn<Row>(data, needed) };
}

/** Whether the server says that what was asked for doesn't exist. */
export const isGone = (error: unknown): boolean => error instanceof HttpError && error.status === 404;
