import { type ComponentType } from 'react';
import { View } from 'react-native';
import { GridBasis, useTheme } from '~/design-system';
import { type PortfolioViewKey, useNavigationChoice } from '../../data/navigation/navigationStore';
import { ActivityTab, ClosedTradesTab, OpenTradesTab, OrdersHistoryTab, PendingOrdersTab } from './lists';
import { getPortfolioTabKey } from '../../screen-kit/navigation/portfolioTabs';

const lists: Record<PortfolioViewKey, ComponentType> = {
  open_positions: OpenTradesTab,
  pending_orders: PendingOrdersTab,
  closed_positions: ClosedTradesTab,
  activity: ActivityTab,
  orders_history: OrdersHistoryTab,
};

/** The one list of the portfolio that was picked in the header. */
export function PortfolioZelmo() {
  const List = lists[getPortfolioTabKey(useNavigationChoice('selectedPortfolio'))];
  const { colors } = useTheme();
  return (
    <View style={{ flex: 1, paddingTop: GridBasis, backgroundColor: colors.background }}>
      <List />
    </View>
  );
}
