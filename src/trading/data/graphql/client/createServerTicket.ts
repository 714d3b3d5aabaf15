import { shallow } from 'zustand/shallow';
import { createStore } from 'zustand/vanilla';
import { after, type Cancel } from '~/platform/clock';
import {
  type ServerTicket,
  type ServerTicketAnswer,
  type Ticket,
  type TicketDocument,
  type TicketVariables,
} from '../Ticket';
import { type GraphQLSession } from './openSession';
import { parsed } from './parsed';

/** So long somebody who wants to go on waits for the service. */
const PATIENCE_MS = 5000;

const present = (variables: Partial<TicketVariables>) =>
  Object.fromEntries(Object.entries(variables).filter(([, value]) => value !== undefined)) as TicketVariables;

/** One order form's line to the service, which judges what is typed: one subscription, anew for each change of it. */
export function createServerTicket({ client }: GraphQLSession, document: TicketDocument): ServerTicket {
  const answers$ = createStore<ServerTicketAnswer>(() => ({ isCurrent: false }));
  let variables = {} as TicketVariables;
  let isStarted = false;
  let end: Cancel = () => undefined;

  const listen = () => {
    end();
    if (!isStarted || !variables.symbol) return;
    const subscription = client.subscribe({ query: parsed(document), variables }).subscribe(({ data }) => {
      if (data?.ticket) answers$.setState({ shown: data.ticket, quantity: variables.quantity, isCurrent: true });
    });
    end = () => subscription.unsubscribe();
  };

  return {
    answers$,
    ask: (changes) => {
      const next = present({ ...variables, ...changes });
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
    settle: () =>
      new Promise((resolve) => {
        const finish = (ticket?: Ticket) => {
          giveUp();
          stop();
          resolve(ticket);
        };
        const look = ({ shown, isCurrent }: ServerTicketAnswer) => {
          if (isCurrent) finish(shown);
        };
        const giveUp = after(PATIENCE_MS, finish);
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
