import { type ComponentProps } from 'react';
import { useFlag } from '../../data/flags/useFlag';
import { late } from '../../screen-kit/navigation/late';
import { TicketComponent } from './TicketComponent';
import { TicketHeader } from './TicketHeader';
import { WithInstrument } from './WithInstrument';

const VintageTicketComponent = late(async () => (await import('./VintageTicketComponent')).VintageTicketComponent, {
  Header: TicketHeader,
});

export type TicketProps = Omit<ComponentProps<typeof TicketComponent>, 'instrumentDetails'>;

/** Enters a new order for one instrument. */
export function Ticket(props: TicketProps) {
  const Form = useFlag('currentTicket') ? TicketComponent : VintageTicketComponent;
  return (
    <WithInstrument {...props}>{(instrument) => <Form {...props} instrumentDetails={instrument} />}</WithInstrument>
  );
}
