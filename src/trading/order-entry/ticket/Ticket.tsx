import { type ComponentProps } from 'react';
import { Spinner } from '~/design-system';
import { useInstrumentsDetailsQuery } from '../../data/instruments/useInstrumentsDetailsQuery';
import { useLoader } from '../../data/loader/loaders';
import { LoadFailed } from '../../frame/navigation/LoadFailed';
import { TicketComponent } from './TicketComponent';
import { TicketHeader } from './TicketHeader';

type Props = Omit<ComponentProps<typeof TicketComponent>, 'instrumentDetails'>;

/** Enters a new order for one instrument. */
export function Ticket(props: Props) {
  const { data, isLoading, isFetching, refetch } = useInstrumentsDetailsQuery([props.symbol]);
  useLoader(isLoading);
  const instrumentDetails = data?.[0];
  if (instrumentDetails) return <TicketComponent {...props} instrumentDetails={instrumentDetails} />;
  return (
    <>
      <TicketHeader {...props} />
      {isFetching ? <Spinner /> : <LoadFailed onRetry={() => void refetch()} />}
    </>
  );
}
