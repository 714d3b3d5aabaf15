import { type ComponentProps, useState } from 'react';
import { Spinner } from '~/design-system';
import { useFlag } from '../../data/flags/useFlag';
import { useInstrumentsDetailsQuery } from '../../data/instruments/useInstrumentsDetailsQuery';
import { useLoader } from '../../data/loader/loaders';
import { late } from '../../screen-kit/navigation/late';
import { LoadFailed } from '../../screen-kit/navigation/LoadFailed';
import { useKeepFresh } from '../modify-screen/useKeepFresh';
import { TicketComponent } from './TicketComponent';
import { TicketHeader } from './TicketHeader';

const VintageTicketComponent = late(async () => (await import('./VintageTicketComponent')).VintageTicketComponent, {
  Header: TicketHeader,
});

export type TicketProps = Omit<ComponentProps<typeof TicketComponent>, 'instrumentDetails'>;

/** Enters a new order for one instrument. */
export function Ticket(props: TicketProps) {
  const Form = useFlag('currentTicket') ? TicketComponent : VintageTicketComponent;
  const { data, isLoading, errorUpdateCount, refetch } = useInstrumentsDetailsQuery([props.symbol]);
  useLoader(isLoading);
  // What the price list knew shows at once. Should reading it anew fail, the form mustn't go with its input.
  const [instrumentDetails, setInstrumentDetails] = useState(data?.[0]);
  if (data?.[0] && data[0] !== instrumentDetails) setInstrumentDetails(data[0]);
  const hasFailed = errorUpdateCount > 0;
  useKeepFresh(refetch, hasFailed && !instrumentDetails);
  if (instrumentDetails) return <Form {...props} instrumentDetails={instrumentDetails} />;
  return (
    <>
      <TicketHeader {...props} />
      {hasFailed ? <LoadFailed onRetry={() => void refetch()} /> : <Spinner />}
    </>
  );
}
