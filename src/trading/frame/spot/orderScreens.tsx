/*
 * Defines the spot screens for entering an order, changing one and setting a holding's levels.
 * `withLivePrice` wraps each of them with the safe area, the shared layout and a price
 * subscription for the coin in the route. Inside, a flag picks the new or the legacy content, and
 * the props connect it to navigation and sheets. The ticket gets these from `useTicketProps`, the
 * other two from `useModifyScreenProps`.
 */
import { type RouteProp } from '@react-navigation/native';
import { type ComponentType, useEffect, useEffectEvent } from 'react';
import { Side } from '~/design-system';
import { useFlag } from '../../data/flags/useFlag';
import { type PriceSubscriptionKey } from '../../data/prices/subscriptionStore';
import { useSubscribeForInstruments } from '../../data/prices/useSubscribeForInstruments';
import { withSafeArea } from '../../screen-kit/device/withSafeArea';
import { CancelHeader, createCancelHeader } from '../../screen-kit/navigation/CancelHeader';
import { navigateToHomeTab } from '../../screen-kit/navigation/navigateToHomeTab';
import { lazyScreen } from '../../screen-kit/navigation/lazyScreen';
import { type SpotNavigation, type SpotStackParamList } from '../../screen-kit/navigation/routes';
import { lazyGraphQLScreen } from '../navigation/lazyGraphQLScreen';
import { OrderScreenLayout } from '../navigation/OrderScreenLayout';
import { allPriceFlags, useTicketProps } from '../navigation/useTicketProps';
import { useModalHandler } from '../sheets/useModalHandler';

type OrderRouteName = 'Ticket' | 'ModifyOrder' | 'ModifyRiskManagement';
/**
 * Ties the parameters to the route name, so each screen sees only the parameters of its own route.
 */
type Props<Name extends OrderRouteName> = { navigation: SpotNavigation; route: RouteProp<SpotStackParamList, Name> };

/**
 * Wrapped once at module level; wrapping during render would create a new component type and lose
 * what the user has entered.
 */
const orderScreenComponents = {
  Ticket: lazyScreen(async () => (await import('../../spot/ticket/Ticket')).Ticket, { Header: CancelHeader }),
  LegacyTicket: lazyGraphQLScreen(async () => (await import('../../spot/ticket/LegacyTicket')).LegacyTicket, {
    Header: CancelHeader,
  }),
  ModifyOrder: lazyScreen(async () => (await import('../../spot/modify-order/ModifyOrder')).ModifyOrder, {
    Header: createCancelHeader('modify'),
  }),
  ModifyRiskManagement: lazyScreen(
    async () => (await import('../../spot/levels/ModifyRiskManagement')).ModifyRiskManagement,
    {
      Header: createCancelHeader('risk_management'),
    },
  ),
};

const LegacyModifyOrder = lazyGraphQLScreen(
  async () => (await import('../../spot/modify-order/LegacyModifyOrder')).LegacyModifyOrder,
  { Header: createCancelHeader('modify') },
);
const LegacyModifyRiskManagement = lazyGraphQLScreen(
  async () => (await import('../../spot/levels/LegacyModifyRiskManagement')).LegacyModifyRiskManagement,
  { Header: createCancelHeader('risk_management') },
);

/** Wraps a screen for a single coin, and streams the coin's price while the screen is open. */
const withLivePrice = <Name extends OrderRouteName>(key: PriceSubscriptionKey, Screen: ComponentType<Props<Name>>) =>
  withSafeArea((props: Props<Name>) => {
    // The cast is needed because TypeScript can't work out the parameters while `Name` is still
    // generic. It also turns off the check, so a route added to `OrderRouteName` must have a
    // `symbol`.
    const { symbol } = props.route.params as { symbol: string };
    // Subscribes in the wrapper, so the new and the legacy content get the price in the same way.
    useSubscribeForInstruments([symbol], allPriceFlags, key);
    return (
      <OrderScreenLayout>
        <Screen {...props} />
      </OrderScreenLayout>
    );
  });

export const Ticket = withLivePrice<'Ticket'>('TicketScreen', ({ navigation, route }) => {
  // The default covers only a missing side. A side of null gets past it, counts as valid and
  // becomes Buy further down.
  const { side = Side.Buy, unPermittedOrderTypes } = route.params;
  const isRest = useFlag('restSpotTicket');
  const { props, sheets } = useTicketProps({ navigation, route });
  const isValidSide = side === Side.Buy || side === Side.Sell || side === null;
  // Lets the effect call the latest callback without depending on it; otherwise a new function on
  // each render could run the effect again.
  const goBack = useEffectEvent(props.onNavigationGoBack);
  // Navigation is a side effect, so it waits until after the render. For a side that isn't valid,
  // the screen renders nothing and then goes back.
  useEffect(() => {
    if (!isValidSide) goBack();
  }, [isValidSide]);
  // Must stay below all the hooks, because they have to run on each render.
  if (!isValidSide) return null;
  // The shared props come first, so the entries after them win if a key occurs twice.
  const ticket = {
    ...props,
    side: side ?? Side.Buy,
    // 'OpenTrades' is the name of the holdings in the portfolio's lists, so a completed market
    // order leads there instead of to pending orders.
    onMarketOrderDone: () => navigateToHomeTab(navigation, 'Portfolio', { screen: 'OpenTrades' }),
    onDisplayExpirySelectorModal: sheets.handleDisplayVintageExpirySelector,
  };
  if (isRest) return <orderScreenComponents.Ticket {...ticket} />;
  // Only the legacy ticket is given this flag: a list with 'CLOSEONLY' gives true, and a missing
  // list gives false.
  return (
    <orderScreenComponents.LegacyTicket
      {...ticket}
      isCloseOnly={Boolean(unPermittedOrderTypes?.includes('CLOSEONLY'))}
    />
  );
});

/**
 * Returns the props shared by the screens for modifying an order or a holding, including callbacks for going back and
 * opening sheets.
 */
function useModifyScreenProps(navigation: SpotNavigation, symbol: string, list: 'OpenTrades' | 'PendingOrders') {
  const sheets = useModalHandler({ navigation });
  return {
    sheets,
    props: {
      symbol,
      // Going back leads to the list that the caller names, not to the previous screen in the
      // stack. The name must be one that the portfolio tab knows.
      onNavigationGoBack: () => navigateToHomeTab(navigation, 'Portfolio', { screen: list }),
      onDisplayFullScreenChart: () => navigation.navigate('FullScreenChart', { symbol, source: 'Order ticket' }),
      onDisplayOrderErrorModal: sheets.handleDisplayOrderError,
      onDisplayInstrumentInfoModal: sheets.handleDisplayInstrumentInfoModal,
      onDisplayCandleIntervalSelectorModal: sheets.handleDisplayCandleIntervalSelector,
    },
  };
}

export const ModifyOrder = withLivePrice<'ModifyOrder'>('ModifyOrder', ({ navigation, route: { params } }) => {
  // A changed order is still pending, so going back shows the pending orders.
  const { props, sheets } = useModifyScreenProps(navigation, params.symbol, 'PendingOrders');
  const Screen = useFlag('restSpotModifyOrder') ? orderScreenComponents.ModifyOrder : LegacyModifyOrder;
  return (
    <Screen
      {...props}
      orderId={params.orderId}
      onDisplayConfirmationModal={sheets.handleDisplayConfirmationModal}
      onDisplayExpirySelectorModal={sheets.handleDisplayVintageExpirySelector}
    />
  );
});

/** Lets the user set a holding's take profit and stop loss. */
export const ModifyRiskManagement = withLivePrice<'ModifyRiskManagement'>(
  'ModifyRiskManagement',
  ({ navigation, route: { params } }) => {
    // Both components get the same props, so a prop added below has to suit the legacy one too.
    const Screen = useFlag('restSpotRiskManagement')
      ? orderScreenComponents.ModifyRiskManagement
      : LegacyModifyRiskManagement;
    // The hook runs inside the spread, which is allowed because it is reached on each render.
    // Going back opens the holdings, while `onGotoPendingOrders` opens the other list.
    return (
      <Screen
        {...useModifyScreenProps(navigation, params.symbol, 'OpenTrades').props}
        tradeId={params.tradeId}
        onGotoPendingOrders={() => navigateToHomeTab(navigation, 'Portfolio', { screen: 'PendingOrders' })}
      />
    );
  },
);
