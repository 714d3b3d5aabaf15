import { type ComponentProps, useState } from 'react';
import { Spinner } from '~/design-system';
import { useInstrumentsDetailsQuery } from '../../data/instruments/useInstrumentsDetailsQuery';
import { useLoader } from '../../data/loader/loaders';
import { LoadFailed } from '../../screen-kit/navigation/LoadFailed';
import { TicketComponent } from './TicketComponent';
import { TicketHeader } from './TicketHeader';

export type TicketProps = Omit<ComponentProps<typeof TicketComponent>, 'instrumentDetails'>;

/** Enters a new order for one instrument. */
export function Ticket(props: TicketProps) {
  const { data, isLoading, isFetching, refetch } = useInstrumentsDetailsQuery([props.symbol]);
  useLoader(isLoading);
  // What the price list knew shows at once. Should reading it anew fail, the form mustn't go with its input.
  const [instrumentDetails, setInstrumentDetails] = useState(data?.[0]);
  if (data?.[0] && data[0] !== instrumentDetails) setInstrumentDetails(data[0]);
  if (instrumentDetails) return <TicketComponent {...props} instrumentDetails={instrumentDetails} />;
  return (
    <>
      <TicketHeader {...props} />
      {isFetching ? <Spinner /> : <LoadFailed onRetry={() => void refetch()} />}
    </>
  );
}
