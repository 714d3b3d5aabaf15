/*
 * Shows holdings, pending orders and past orders as tabs of one page. `Portfolio` keeps the index
 * of the selected list, and other screens can choose a list through the route parameter `screen`.
 * Each list has a small wrapper that picks the new or legacy component by its own flag and turns
 * presses into navigation. The wrappers give both components the same props, so the two must
 * accept the same callbacks.
 */
import { type RouteProp, useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import { type ComponentType, useEffect, useEffectEvent, useState } from 'react';
import { type MessageKey, Side, useLocale } from '~/design-system';
import { type SpotList } from '../../data/enumerations/portfolioTabs';
import { type HomeTabNavigation, type HomeTabParamList, type SpotNavigation } from '../../screen-kit/navigation/routes';
import { Holdings as HoldingsList } from '../../spot/holdings/Holdings';
import { OrdersHistory as OrdersHistoryList } from '../../spot/orders-history/OrdersHistory';
import { PendingOrders as PendingOrdersList } from '../../spot/pending-orders/PendingOrders';
import { useFlag } from '../../data/flags/useFlag';
import { lazyGraphQLScreen } from '../navigation/lazyGraphQLScreen';
import { TabbedPages, TabPage } from '../home/TabbedPages';
import { useModalHandler } from '../sheets/useModalHandler';
import { useOpenOrderDetails } from './useOpenOrderDetails';

/**
 * The legacy lists are wrapped at module level, so their component types stay the same between
 * renders and the lists keep their state.
 */
const LegacyHoldings = lazyGraphQLScreen(
  async () => (await import('../../spot/holdings/LegacyHoldings')).LegacyHoldings,
);
const LegacyPendingOrders = lazyGraphQLScreen(
  async () => (await import('../../spot/pending-orders/LegacyPendingOrders')).LegacyPendingOrders,
);
const LegacyOrdersHistory = lazyGraphQLScreen(
  async () => (await import('../../spot/orders-history/LegacyOrdersHistory')).LegacyOrdersHistory,
);

/**
 * The order here is the order of the tabs, and `selected` is an index into it. `name` is what
 * other screens send in the route parameter, while `key` is the label's message key and the React
 * key. The components are function declarations further down, which can be used here because they
 * are hoisted.
 */
const lists: { name: SpotList; key: MessageKey; List: ComponentType }[] = [
  { name: 'OpenTrades', key: 'holdings', List: Holdings },
  { name: 'PendingOrders', key: 'pending_orders', List: PendingOrders },
  { name: 'OrdersHistory', key: 'orders_history', List: OrdersHistory },
];

/** Portfolio tab for spot accounts. */
export function Portfolio() {
  const { lang } = useLocale();
  const [selected, setSelected] = useState(0);
  // Runs after the first render, so the page starts on holdings at index 0 and then changes to a
  // requested list.
  useSelectRequestedList(setSelected);
  return (
    <TabbedPages
      tabs={lists.map(({ key }) => ({ key, label: lang(key) }))}
      selected={selected}
      onSelect={setSelected}
      event="View | Portfolio"
      property="tab"
      aria-label={lang('portfolio')}
    >
      {lists.map(({ key, List }, index) => (
        <TabPage key={key} isFocused={index === selected}>
          <List />
        </TabPage>
      ))}
    </TabbedPages>
  );
}

/** Opens the portfolio list that the route parameter `screen` specifies, then clears the parameter. */
function useSelectRequestedList(select: (index: number) => void) {
  const { params } = useRoute<RouteProp<HomeTabParamList, 'Portfolio'>>();
  const navigation = useNavigation<HomeTabNavigation>();
  const requestedList = params?.screen;
  // An effect event sees the current `select` and `navigation` without making them dependencies,
  // so the effect doesn't run again when they change.
  const selectRequestedList = useEffectEvent(() => {
    // The name becomes a tab index: 'PendingOrders' gives 1.
    select(lists.findIndex(({ name }) => name === requestedList));
    // Without this, asking for the same list twice would leave the parameter unchanged, and the
    // second request would not switch the tab.
    navigation.setParams({ screen: undefined });
  });
  // Clearing the parameter triggers the effect once more; the check makes that run do nothing.
  useEffect(() => {
    if (requestedList) selectRequestedList();
  }, [requestedList]);
}

/** Returns the press handler for the button in empty lists. It opens the instruments tab. */
function useNavigateToInstruments() {
  const navigation = useNavigation<HomeTabNavigation>();
  return () => navigation.navigate('Instruments');
}

function Holdings() {
  const navigation = useNavigation<SpotNavigation>();
  const List = useFlag('restSpotHoldings') ? HoldingsList : LegacyHoldings;
  // Passed with both tickets. The sell ticket also gets the holding's `unPermittedOrderTypes`,
  // which the buy ticket doesn't need.
  const { name: lastActiveScreen } = useRoute();
  return (
    <List
      onEmptyStatePress={useNavigateToInstruments()}
      onBuyPress={({ symbol, name }) =>
        navigation.navigate('Ticket', { symbol, name, side: Side.Buy, lastActiveScreen })
      }
      onSellPress={({ symbol, name, unPermittedOrderTypes }) =>
        navigation.navigate('Ticket', { symbol, name, side: Side.Sell, lastActiveScreen, unPermittedOrderTypes })
      }
      onRiskManagementPress={({ id: tradeId, symbol }) =>
        navigation.navigate('ModifyRiskManagement', { tradeId, symbol })
      }
    />
  );
}

function PendingOrders() {
  const navigation = useNavigation<SpotNavigation>();
  const List = useFlag('restSpotPendingOrders') ? PendingOrdersList : LegacyPendingOrders;
  // Only the order error sheet is used here, so no `lastActiveScreen` is given; that option only
  // affects going back.
  const { handleDisplayOrderError } = useModalHandler({ navigation });
  return (
    <List
      onEmptyStatePress={useNavigateToInstruments()}
      onModifyPress={({ id: orderId, side, type: orderType, symbol }) =>
        navigation.navigate('ModifyOrder', { orderId, side, orderType, symbol })
      }
      onDisplayOrderErrorModal={handleDisplayOrderError}
    />
  );
}

function OrdersHistory() {
  const navigation = useNavigation<SpotNavigation>();
  const List = useFlag('restOrderHistory') ? OrdersHistoryList : LegacyOrdersHistory;
  // The changing key mounts a new list when the user comes back, so its scroll position and other
  // local state start afresh.
  return (
    <List
      key={useScreenVisitCount()}
      onEmptyStatePress={useNavigateToInstruments()}
      onOrderPress={useOpenOrderDetails(navigation)}
    />
  );
}

/**
 * Counts how often the user returns to the calling screen. Used as a React key, the count resets a list on each visit.
 */
function useScreenVisitCount() {
  const isFocused = useIsFocused();
  // Keeps the last seen focus beside the count, so that a change can be noticed during render.
  const [visits, setVisits] = useState({ isFocused, count: 0 });
  // Sets state during render, so React renders again before the list is shown with an old key. The
  // stored focus then matches, which ends the repetition. Only gaining focus adds 1: a screen that
  // starts focused has count 0, keeps 0 when left and gets 1 on return.
  if (visits.isFocused !== isFocused) setVisits({ isFocused, count: visits.count + Number(isFocused) });
  return visits.count;
}
