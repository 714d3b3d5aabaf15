import { useAccount } from '../../data/account/AccountProvider';
import { OpenPositionsCard } from '../open-positions-card/OpenPositionsCard';
import { type InstrumentTradeGroup } from './groupTradesByInstrument';

/** Card with all trades of an instrument in the grouped list. */
export function GroupedInstrumentItem({ instrumentId = '', positions }: InstrumentTradeGroup) {
  const { currency = '' } = useAccount();
  const details = positions.find(({ instrumentDetails }) => instrumentDetails)?.instrumentDetails;
  return (
    <OpenPositionsCard
      currency={currency}
      openPositions={positions}
      // An instrument that is no longer listed may still have open trades.
      instrumentDetails={details ?? { id: instrumentId, name: instrumentId, isUnlisted: true }}
    />
  );
}
