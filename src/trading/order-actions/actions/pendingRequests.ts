import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';

/**
 * Identifies the ticket, order or trade that a request affects. Orders and trades are identified by a string, tickets
 * by an object.
 */
export type RequestSubject = string | object;

/** Tickets, orders and trades with a request in flight on any screen. */
const pendingRequestSubjects$ = createStore<ReadonlySet<RequestSubject>>(() => new Set());

export const hasPendingRequest = (subject: RequestSubject): boolean => pendingRequestSubjects$.getState().has(subject);

export const useHasPendingRequest = (subject: RequestSubject): boolean =>
  useStore(pendingRequestSubjects$, (subjects) => subjects.has(subject));

/** Runs a request and marks its ticket, order or trade as pending until the request has settled. */
export async function trackPendingRequest<Result>(
  subject: RequestSubject,
  run: () => Promise<Result>,
): Promise<Result> {
  pendingRequestSubjects$.setState((subjects) => new Set(subjects).add(subject), true);
  try {
    return await run();
  } finally {
    pendingRequestSubjects$.setState((subjects) => new Set([...subjects].filter((other) => other !== subject)), true);
  }
}
