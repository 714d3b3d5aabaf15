import { useAccount } from '../../data/account/AccountProvider';
import { OpenPositionsCard } from '../open-positions-card/OpenPositionsCard';
import { type InstrumentTradeGroup } from './groupTradesByInstrument';

/** The trades of one instrument in the grouped list. */
export function GroupedInstrumentItem({ instrumentId = '', positions }: InstrumentTradeGroup) {
  const { currency = '' } = useAccount();
  const details = positions.find(({ instrumentDetails }) => instrumentDetails)?.instrumentDetails;
  return (
    <OpenPositionsCard
      currency={currency}
      openPositions={positions}
      // An instrument that nobody describes any more still has its trades.
      instrumentDetails={details ?? { id: instrumentId, name: instrumentId, isUnlisted: true }}
    />
  );
}
