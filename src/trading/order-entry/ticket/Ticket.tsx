/*
 * Loads the instrument, then renders one of two ticket forms with the same props, chosen by a
 * feature flag.
 */
import { type ComponentProps } from 'react';
import { useFlag } from '../../data/flags/useFlag';
import { lazyScreen } from '../../screen-kit/navigation/lazyScreen';
import { TicketComponent } from './TicketComponent';
import { TicketHeader } from './TicketHeader';
import { TicketInstrumentLoader } from './TicketInstrumentLoader';

const VintageTicketComponent = lazyScreen(
  async () => (await import('./VintageTicketComponent')).VintageTicketComponent,
  {
    Header: TicketHeader,
  },
);

/**
 * Callers don't pass the instrument details, because the loader supplies them to the form.
 */
export type TicketProps = Omit<ComponentProps<typeof TicketComponent>, 'instrumentDetails'>;

export function Ticket(props: TicketProps) {
  // If the flag changes while the ticket is open, React mounts the other form and local state is
  // lost.
  const Form = useFlag('currentTicket') ? TicketComponent : VintageTicketComponent;
  return (
    <TicketInstrumentLoader {...props}>
      {(instrument) => <Form {...props} instrumentDetails={instrument} />}
    </TicketInstrumentLoader>
  );
}
