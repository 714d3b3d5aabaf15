/*
 * Supplies the component for a portfolio view, looked up by its `PortfolioViewKey`. The components
 * take no props: they get the navigation from hooks and hand the list callbacks that turn a
 * pressed trade or order ID into a route with parameters. Four of the five also read a flag that
 * decides between a list and its `Legacy` counterpart, while closed trades have a single list.
 */
import { useNavigation } from '@react-navigation/native';
import { type ComponentType } from 'react';
import { type PortfolioViewKey } from '../../data/navigation/navigationStore';
import { portfolioSourceFlags } from '../../data/flags/flags';
import { useFlag } from '../../data/flags/useFlag';
import { screenComponents } from '../navigation/screenComponents';
import { type HomeTabNavigation, type MarginNavigation } from '../../screen-kit/navigation/routes';
import { useModalHandler } from '../sheets/useModalHandler';

// These components connect the portfolio lists to the navigation and select their data source.

/** Returns the press handler for the button in empty lists. It opens the instruments tab. */
function useNavigateToInstruments() {
  const navigation = useNavigation<HomeTabNavigation>();
  return () => navigation.navigate('Instruments');
}

function OpenTradesTab() {
  const navigation = useNavigation<MarginNavigation>();
  // Both lists receive the same props below, so a prop added for one has to be accepted by the
  // other. If the flag changes while the tab is open, React sees another component type and mounts
  // the other list from scratch, without the previous one's local state.
  const List = useFlag(portfolioSourceFlags.open_positions)
    ? screenComponents.OpenTrades
    : screenComponents.LegacyOpenTrades;
  // `useNavigateToInstruments` is a hook although it's called inside the JSX. It has to run on
  // each render, so don't move it into a condition or a callback. The list receives the function
  // that it returns.
  return (
    <List
      onEmptyStatePress={useNavigateToInstruments()}
      onModifyTradePress={(tradeId) => navigation.navigate('ModifyTrade', { tradeId })}
      onReduceTradePress={(tradeId) => navigation.navigate('ReduceTrade', { tradeId })}
    />
  );
}

function PendingOrdersTab() {
  const navigation = useNavigation<MarginNavigation>();
  // The cancel flow runs through these handlers: the list asks for the confirmation modal, and the
  // same object closes it once the cancellation has finished.
  const sheets = useModalHandler({ navigation });
  const List = useFlag(portfolioSourceFlags.pending_orders)
    ? screenComponents.PendingOrders
    : screenComponents.LegacyPendingOrders;
  return (
    <List
      onEmptyStatePress={useNavigateToInstruments()}
      onModifyOrderPress={(orderId) => navigation.navigate('ModifyOrder', { orderId })}
      onCancelPendingOrderFinish={sheets.handleCloseModal}
      onDisplayPendingOrderCancelConfirmationModal={sheets.handleDisplayPendingOrderCancelConfirmationModal}
      onDisplayOrderErrorModal={sheets.handleDisplayOrderError}
    />
  );
}

const ClosedTradesTab = () => <screenComponents.ClosedTrades onEmptyStatePress={useNavigateToInstruments()} />;

function ActivityTab() {
  const List = useFlag(portfolioSourceFlags.activity) ? screenComponents.Activity : screenComponents.LegacyActivity;
  return <List onEmptyStatePress={useNavigateToInstruments()} />;
}

function OrdersHistoryTab() {
  const List = useFlag(portfolioSourceFlags.orders_history)
    ? screenComponents.OrdersHistory
    : screenComponents.LegacyOrdersHistory;
  return <List onEmptyStatePress={useNavigateToInstruments()} />;
}

/**
 * The `Record` type makes the compiler reject a view key without a component.
 */
export const portfolioLists: Record<PortfolioViewKey, ComponentType> = {
  open_positions: OpenTradesTab,
  pending_orders: PendingOrdersTab,
  closed_positions: ClosedTradesTab,
  activity: ActivityTab,
  orders_history: OrdersHistoryTab,
};
