/*
 * Provides a component without props for each portfolio key, so that a screen can render a list
 * without knowing its navigation or data source. Each component supplies the callbacks its list
 * needs and, except for the closed trades, reads a flag that chooses between two implementations.
 */
import { useNavigation } from '@react-navigation/native';
import { type ComponentType } from 'react';
import { type PortfolioViewKey } from '../../data/navigation/navigationStore';
import { portfolioSources } from '../../data/flags/flags';
import { useFlag } from '../../data/flags/useFlag';
import { contents } from '../navigation/contents';
import { type HomeTabNavigation, type MarginNavigation } from '../../screen-kit/navigation/routes';
import { useModalHandler } from '../sheets/useModalHandler';

// Each binds a list of the portfolio to the navigation and picks where its rows come from.

/** An empty list leads to where one can trade. */
function useEmptyStatePress() {
  const navigation = useNavigation<HomeTabNavigation>();
  return () => navigation.navigate('Instruments');
}

function OpenTradesTab() {
  const navigation = useNavigation<MarginNavigation>();
  // If the flag changes, the component type does too, so React mounts a new list instead of
  // updating the old one.
  const List = useFlag(portfolioSources.open_positions) ? contents.OpenTrades : contents.LegacyOpenTrades;
  return (
    <List
      onEmptyStatePress={useEmptyStatePress()}
      onModifyTradePress={(tradeId) => navigation.navigate('ModifyTrade', { tradeId })}
      onReduceTradePress={(tradeId) => navigation.navigate('ReduceTrade', { tradeId })}
    />
  );
}

function PendingOrdersTab() {
  const navigation = useNavigation<MarginNavigation>();
  // These handlers take over the cancel confirmation and order errors, whereas modifying an order
  // navigates to a route of its own.
  const sheets = useModalHandler({ navigation });
  const List = useFlag(portfolioSources.pending_orders) ? contents.PendingOrders : contents.LegacyPendingOrders;
  return (
    <List
      onEmptyStatePress={useEmptyStatePress()}
      onModifyOrderPress={(orderId) => navigation.navigate('ModifyOrder', { orderId })}
      onCancelPendingOrderFinish={sheets.handleCloseModal}
      onDisplayPendingOrderCancelConfirmationModal={sheets.handleDisplayPendingOrderCancelConfirmationModal}
      onDisplayOrderErrorModal={sheets.handleDisplayOrderError}
    />
  );
}

/**
 * No flag is read here, so the rows come from the same list for everyone.
 */
const ClosedTradesTab = () => <contents.ClosedTrades onEmptyStatePress={useEmptyStatePress()} />;

function ActivityTab() {
  const List = useFlag(portfolioSources.activity) ? contents.Activity : contents.LegacyActivity;
  return <List onEmptyStatePress={useEmptyStatePress()} />;
}

function OrdersHistoryTab() {
  const List = useFlag(portfolioSources.orders_history) ? contents.OrdersHistory : contents.LegacyOrdersHistory;
  return <List onEmptyStatePress={useEmptyStatePress()} />;
}

/**
 * The `Record` type makes the compiler demand an entry for every view key, so a new key can't be
 * left without a list.
 */
export const portfolioLists: Record<PortfolioViewKey, ComponentType> = {
  open_positions: OpenTradesTab,
  pending_orders: PendingOrdersTab,
  closed_positions: ClosedTradesTab,
  activity: ActivityTab,
  orders_history: OrdersHistoryTab,
};
