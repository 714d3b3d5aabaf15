import { type ComponentProps, type ReactNode, useState } from 'react';
import { Spinner } from '~/design-system';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { useInstrumentsDetailsQuery } from '../../data/instruments/useInstrumentsDetailsQuery';
import { useLoader } from '../../data/loader/loaders';
import { LoadFailed } from '../../screen-kit/navigation/LoadFailed';
import { usePeriodicRefetch } from '../modify-screen/usePeriodicRefetch';
import { TicketHeader } from './TicketHeader';

type Props = ComponentProps<typeof TicketHeader> & { children: (instrument: InstrumentDetails) => ReactNode };

/** A ticket, once its instrument's details are there. Until then there is a header with the way back. */
export function TicketInstrumentLoader({ children, ...header }: Props) {
  const { data, isLoading, error, errorUpdateCount, refetch } = useInstrumentsDetailsQuery([header.symbol]);
  useLoader(isLoading);
  // What the price list knew shows at once. Should reading it anew fail, the form mustn't go with its input.
  const [instrumentDetails, setInstrumentDetails] = useState(data?.[0]);
  if (data?.[0] && data[0] !== instrumentDetails) setInstrumentDetails(data[0]);
  // An account's gateway leaves out an instrument that it doesn't offer.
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
