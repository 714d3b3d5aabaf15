import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';

/** The ticket, order or trade that a request is about: an id, or an object that stands for a ticket. */
export type RequestSubject = string | object;

/** What requests are on their way about, from whichever screen they were sent. */
const pendingRequestSubjects$ = createStore<ReadonlySet<RequestSubject>>(() => new Set());

export const hasPendingRequest = (subject: RequestSubject): boolean => pendingRequestSubjects$.getState().has(subject);

export const useHasPendingRequest = (subject: RequestSubject): boolean =>
  useStore(pendingRequestSubjects$, (subjects) => subjects.has(subject));

/** Marks the subject until the work has ended. */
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
