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

/** Maximum time to wait for a current ticket, in milliseconds. */
const TICKET_TIMEOUT_MS = 5000;

const omitUndefined = (variables: Partial<TicketVariables>) =>
  Object.fromEntries(Object.entries(variables).filter(([, value]) => value !== undefined)) as TicketVariables;

/**
 * Connects an order form to the GraphQL service, which validates the user's input. Each change replaces the current
 * subscription.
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
      if (data?.ticket) state$.setState({ latestTicket: data.ticket, variables, isCurrent: true });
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
      // Ignore pending responses, because they belong to the previous variables.
      unsubscribe();
      // Subscribe in a microtask, because several parts of the form may change variables at the same time.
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
