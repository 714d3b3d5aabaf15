import { type ComponentProps, type ReactNode, useState } from 'react';
import { Spinner } from '~/design-system';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { useInstrumentsDetailsQuery } from '../../data/instruments/useInstrumentsDetailsQuery';
import { useLoader } from '../../data/loader/loaders';
import { LoadFailed } from '../../screen-kit/navigation/LoadFailed';
import { usePeriodicRefetch } from '../modify-screen/usePeriodicRefetch';
import { TicketHeader } from './TicketHeader';

type Props = ComponentProps<typeof TicketHeader> & { children: (instrument: InstrumentDetails) => ReactNode };

/** Renders the ticket once the instrument details have loaded. Until then, shows the header and a spinner or error. */
export function TicketInstrumentLoader({ children, ...header }: Props) {
  const { data, isLoading, error, errorUpdateCount, refetch } = useInstrumentsDetailsQuery([header.symbol]);
  useLoader(isLoading);
  // Details cached by the instrument list are used immediately. If refreshing them fails, the form stays open.
  const [instrumentDetails, setInstrumentDetails] = useState(data?.[0]);
  if (data?.[0] && data[0] !== instrumentDetails) setInstrumentDetails(data[0]);
  // The gateway returns an empty list if the account can't trade the instrument.
  const hasFailed = errorUpdateCount > 0 || data?.length === 0;
  usePeriodicRefetch(refetch, hasFailed && !instrumentDetails, error);
  if (instrumentDetails) return children(instrumentDetails);
  return (
    <>
      <TicketHeader {...header} />
      {hasFailed ? <LoadFailed onRetry={() => void refetch()} /> : <Spinner />}
    </>
  );
}
