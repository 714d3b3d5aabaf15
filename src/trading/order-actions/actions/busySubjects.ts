import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';

/** The ticket, order or trade that a request is about: an id, or an object that stands for a ticket. */
export type Subject = string | object;

/** What requests are on their way about, from whichever screen they were sent. */
const busy$ = createStore<ReadonlySet<Subject>>(() => new Set());

export const isBusy = (subject: Subject): boolean => busy$.getState().has(subject);

export const useIsBusy = (subject: Subject): boolean => useStore(busy$, (busy) => busy.has(subject));

/** Marks the subject until the work has ended. */
export async function whileBusy<Result>(subject: Subject, work: () => Promise<Result>): Promise<Result> {
  busy$.setState((busy) => new Set(busy).add(subject), true);
  try {
    return await work();
  } finally {
    busy$.setState((busy) => new Set([...busy].filter((other) => other !== subject)), true);
  }
}
