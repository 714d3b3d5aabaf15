import { useEffect, useState } from 'react';
import { getLoadedGraphQLClient } from './loadGraphQLClient';
import { useGraphQLSession } from './GraphQLProvider';
import { type ServerTicket, type TicketDocument } from './Ticket';

/** Connects a screen's order form to the GraphQL service until the screen is unmounted. */
export function useServerTicket(document: TicketDocument): ServerTicket {
  const session = useGraphQLSession();
  const [ticket] = useState(() => {
    if (!session) throw new Error('useServerTicket must be used inside a GraphQLSessionGate');
    return getLoadedGraphQLClient().createServerTicket(session, document);
  });
  useEffect(() => ticket.start(), [ticket]);
  return ticket;
}
