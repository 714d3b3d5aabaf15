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

/** So long somebody who wants to go on waits for the service. */
const TICKET_TIMEOUT_MS = 5000;

const omitUndefined = (variables: Partial<TicketVariables>) =>
  Object.fromEntries(Object.entries(variables).filter(([, value]) => value !== undefined)) as TicketVariables;

/** One order form's line to the service, which judges what is typed: one subscription, anew for each change of it. */
export function createServerTicket({ client }: GraphQLSession, document: TicketDocument): ServerTicket {
  const answers$ = createStore<ServerTicketState>(() => ({ isCurrent: false }));
  let variables = {} as TicketVariables;
  let isStarted = false;
  let end: Cancel = () => undefined;

  const listen = () => {
    end();
    if (!isStarted || !variables.symbol) return;
    const subscription = client.subscribe({ query: parseDocument(document), variables }).subscribe(({ data }) => {
      if (data?.ticket) answers$.setState({ latestTicket: data.ticket, quantity: variables.quantity, isCurrent: true });
    });
    end = () => subscription.unsubscribe();
  };

  return {
    state$: answers$,
    updateVariables: (changes) => {
      const next = omitUndefined({ ...variables, ...changes });
      if (shallow(next, variables)) return;
      variables = next;
      answers$.setState({ isCurrent: false });
      // Whatever is still on its way belongs to the former variables.
      end();
      // Form and levels may both ask in one go.
      let isWanted = true;
      end = () => {
        isWanted = false;
      };
      queueMicrotask(() => isWanted && listen());
    },
    waitForTicket: () =>
      new Promise((resolve) => {
        const finish = (ticket?: Ticket) => {
          giveUp();
          stop();
          resolve(ticket);
        };
        const look = ({ latestTicket, isCurrent }: ServerTicketState) => {
          if (isCurrent) finish(latestTicket);
        };
        const giveUp = runAfter(TICKET_TIMEOUT_MS, finish);
        const stop = answers$.subscribe(look);
        look(answers$.getState());
      }),
    start: () => {
      isStarted = true;
      listen();
      return () => {
        isStarted = false;
        end();
      };
    },
  };
}
