/*
 * Connects the levels form to gateway data: a polled trade with its instrument, and the quantity
 * of the coin that pending sell orders reserve. A fallback screen is shown until both trade and
 * instrument are known.
 */
import { Side } from '~/design-system';
import { useLoader } from '../../data/loader/loaders';
import { useReservedFromPendingOrdersQuery } from '../../data/portfolio/usePortfolioOrders';
import { FormFallbackScreen } from '../../order-entry/modify-screen/FormFallbackScreen';
import { usePolledTrade } from '../../order-entry/modify-screen/usePolledTrade';
import { HoldingAmountCard } from '../order-screen/HoldingAmountCard';
import { HoldingLevelsForm, type HoldingLevelsScreenProps } from './HoldingLevelsForm';
import { spotLevelEngine } from './spotLevelEngine';

export type ModifyRiskManagementProps = HoldingLevelsScreenProps & { tradeId: string };

/** Lets the user set or remove a holding's take profit and stop loss. */
export function ModifyRiskManagement({ tradeId, onDisplayOrderErrorModal, ...screen }: ModifyRiskManagementProps) {
  const { trade, instrument, isGone, fallbackProps, reload, refetchRecord } = usePolledTrade(tradeId);
  // The instrument can still be undefined here, because hooks have to run before the early return
  // below. The default of 0 means that no sell order is assumed until the quantity is known. Any
  // quantity above 0, such as 0.5, replaces the save button with a link to the pending orders.
  const { data: quantityInSellOrders = 0, isFetching } = useReservedFromPendingOrdersQuery(instrument?.id, Side.Sell);
  useLoader(isFetching);
  if (!trade || !instrument)
    return (
      <FormFallbackScreen {...fallbackProps} title="risk_management" onNavigationGoBack={screen.onNavigationGoBack} />
    );
  return (
    <HoldingLevelsForm
      {...screen}
      trade={trade}
      instrument={instrument}
      isGone={isGone}
      refetchRecord={refetchRecord}
      hasPendingSellOrder={quantityInSellOrders > 0}
      card={<HoldingAmountCard instrument={instrument} />}
      engine={spotLevelEngine}
      onDisplayOrderErrorModal={(reason) => {
        reload();
        onDisplayOrderErrorModal(reason);
      }}
    />
  );
}
