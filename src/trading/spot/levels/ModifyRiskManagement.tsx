import { Side } from '~/design-system';
import { useLoader } from '../../data/loader/loaders';
import { useReservedFromPendingOrdersQuery } from '../../data/portfolio/usePortfolioOrders';
import { Missing } from '../../order-entry/modify-screen/Missing';
import { useWatchedTrade } from '../../order-entry/modify-screen/useWatchedTrade';
import { HoldingAmountCard } from '../order-screen/HoldingAmountCard';
import { HoldingLevels, type HoldingLevelsSheets } from './HoldingLevels';
import { spotLevels } from './spotLevels';

export type ModifyRiskManagementProps = HoldingLevelsSheets & { tradeId: string };

/** Sets or removes the take profit and stop loss of a holding. */
export function ModifyRiskManagement({ tradeId, onDisplayOrderErrorModal, ...screen }: ModifyRiskManagementProps) {
  const { trade, instrument, isGone, missing, readAgain, lookAgain } = useWatchedTrade(tradeId);
  const { data: onSale = 0, isFetching } = useReservedFromPendingOrdersQuery(instrument?.id, Side.Sell);
  useLoader(isFetching);
  if (!trade || !instrument)
    return <Missing {...missing} title="risk_management" onNavigationGoBack={screen.onNavigationGoBack} />;
  return (
    <HoldingLevels
      {...screen}
      trade={trade}
      instrument={instrument}
      isGone={isGone}
      lookAgain={lookAgain}
      isOnSale={onSale > 0}
      card={<HoldingAmountCard instrument={instrument} />}
      engine={spotLevels}
      onDisplayOrderErrorModal={(reason) => {
        readAgain();
        onDisplayOrderErrorModal(reason);
      }}
    />
  );
}
