import { Side } from '~/design-system';
import { useLoader } from '../../data/loader/loaders';
import { usePendingOrdersQuery } from '../../data/portfolio/usePortfolioOrders';
import { rowsOf } from '../../data/portfolio/useRowPages';
import { Missing } from '../../order-entry/modify-screen/Missing';
import { useWatchedTrade } from '../../order-entry/modify-screen/useWatchedTrade';
import { HoldingAmountCard } from '../order-screen/HoldingAmountCard';
import { HoldingLevels, type HoldingLevelsSheets } from './HoldingLevels';
import { spotLevels } from './spotLevels';

export type ModifyRiskManagementProps = HoldingLevelsSheets & { tradeId: string };

/** So many pending orders are looked at for one that sells the coin. */
const PENDING_LIMIT = 100;

/** Sets or removes the take profit and stop loss of a holding. */
export function ModifyRiskManagement({ tradeId, onDisplayOrderErrorModal, ...screen }: ModifyRiskManagementProps) {
  const { trade, instrument, isGone, missing, readAgain } = useWatchedTrade(tradeId);
  const pending = usePendingOrdersQuery(PENDING_LIMIT);
  useLoader(pending.isFetching);
  if (!trade || !instrument)
    return <Missing {...missing} title="risk_management" onNavigationGoBack={screen.onNavigationGoBack} />;
  const sales = rowsOf(pending.data)?.filter((order) => order.instrument === instrument.id && order.side === Side.Sell);
  return (
    <HoldingLevels
      {...screen}
      trade={trade}
      instrument={instrument}
      isGone={isGone}
      isOnSale={Boolean(sales?.length)}
      card={<HoldingAmountCard instrument={instrument} />}
      engine={spotLevels}
      onDisplayOrderErrorModal={(reason) => {
        readAgain();
        onDisplayOrderErrorModal(reason);
      }}
    />
  );
}
