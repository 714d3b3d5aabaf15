import { shallow } from 'zustand/shallow';
import { createStore } from 'zustand/vanilla';
import { type Cancel, runAfter } from '~/platform/clock';
import {
  type ServerTicket,
  type ServerTicketState,
  type Ticket,
  type TicketDocument,
  type TicketVariables,
} from '../Ticket';
import { type GraphQLSession } from './openGraphQLSession';
import { parseDocument } from './parseDocument';

/** Maximum time that users wait for the service when they continue with an order, in milliseconds. */
const TICKET_TIMEOUT_MS = 5000;

const omitUndefined = (variables: Partial<TicketVariables>) =>
  Object.fromEntries(Object.entries(variables).filter(([, value]) => value !== undefined)) as TicketVariables;

/**
 * Connects an order form to the GraphQL service, which validates what the user enters. There is one subscription at a
 * time, which is replaced after each change.
 */
export function createServerTicket({ client }: GraphQLSession, document: TicketDocument): ServerTicket {
  const state$ = createStore<ServerTicketState>(() => ({ isCurrent: false }));
  let variables = {} as TicketVariables;
  let isStarted = false;
  let unsubscribe: Cancel = () => undefined;

  const subscribe = () => {
    unsubscribe();
    if (!isStarted || !variables.symbol) return;
    const subscription = client.subscribe({ query: parseDocument(document), variables }).subscribe(({ data }) => {
      if (data?.ticket) state$.setState({ latestTicket: data.ticket, quantity: variables.quantity, isCurrent: true });
    });
    unsubscribe = () => subscription.unsubscribe();
  };

  return {
    state$,
    updateVariables: (changes) => {
      const next = omitUndefined({ ...variables, ...changes });
      if (shallow(next, variables)) return;
      variables = next;
      state$.setState({ isCurrent: false });
      // Pending responses belong to the previous variables.
      unsubscribe();
      // The form and its levels may both change variables in the same turn, so subscribe only once afterwards.
      let isCurrentRequest = true;
      unsubscribe = () => {
        isCurrentRequest = false;
      };
      queueMicrotask(() => isCurrentRequest && subscribe());
    },
    waitForTicket: () =>
      new Promise((resolve) => {
        const finish = (ticket?: Ticket) => {
          cancelTimeout();
          stopWatching();
          resolve(ticket);
        };
        const checkState = ({ latestTicket, isCurrent }: ServerTicketState) => {
          if (isCurrent) finish(latestTicket);
        };
        const cancelTimeout = runAfter(TICKET_TIMEOUT_MS, finish);
        const stopWatching = state$.subscribe(checkState);
        checkState(state$.getState());
      }),
    start: () => {
      isStarted = true;
      subscribe();
      return () => {
        isStarted = false;
        unsubscribe();
      };
    },
  };
}
