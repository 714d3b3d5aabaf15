/*
 * Contains the spot routes that deal with one coin: a new order, a pending order and a holding's
 * levels. Each passes through `withPrice`, which reads the coin from the route, subscribes to its
 * price and draws the common frame. The route's component then chooses its content by flag and
 * hands it callbacks, so the contents needn't know the names of routes or sheets. Leaving one of
 * the two change routes opens the portfolio at the list it belongs to.
 */
import { type RouteProp } from '@react-navigation/native';
import { type ComponentType, useEffect, useEffectEvent } from 'react';
import { Side } from '~/design-system';
import { useFlag } from '../../data/flags/useFlag';
import { type SubscriptionKey } from '../../data/prices/subscriptionStore';
import { useSubscribeForInstruments } from '../../data/prices/useSubscribeForInstruments';
import { withSafeArea } from '../../screen-kit/device/withSafeArea';
import { CancelRow, cancelRowTitled } from '../../screen-kit/navigation/CancelRow';
import { goHome } from '../../screen-kit/navigation/goHome';
import { late } from '../../screen-kit/navigation/late';
import { type SpotNavigation, type SpotStackParamList } from '../../screen-kit/navigation/routes';
import { lateGraphQL } from '../navigation/lateGraphQL';
import { OrderScreen } from '../navigation/OrderScreen';
import { useTicketProps, withEverything } from '../navigation/useTicketProps';
import { useModalHandler } from '../sheets/useModalHandler';

type RouteName = 'Ticket' | 'ModifyOrder' | 'ModifyRiskManagement';
/**
 * `Name` links the route to its entry in `SpotStackParamList`, so reading a parameter of another
 * route is a type error.
 */
type Props<Name extends RouteName> = { navigation: SpotNavigation; route: RouteProp<SpotStackParamList, Name> };

/**
 * The header is given along with the loader, so each content has its cancel row defined here, and
 * the legacy contents repeat the same titles.
 */
const contents = {
  Ticket: late(async () => (await import('../../spot/ticket/Ticket')).Ticket, { Header: CancelRow }),
  LegacyTicket: lateGraphQL(async () => (await import('../../spot/ticket/LegacyTicket')).LegacyTicket, {
    Header: CancelRow,
  }),
  ModifyOrder: late(async () => (await import('../../spot/modify-order/ModifyOrder')).ModifyOrder, {
    Header: cancelRowTitled('modify'),
  }),
  ModifyRiskManagement: late(
    async () => (await import('../../spot/levels/ModifyRiskManagement')).ModifyRiskManagement,
    {
      Header: cancelRowTitled('risk_management'),
    },
  ),
};

const LegacyModifyOrder = lateGraphQL(
  async () => (await import('../../spot/modify-order/LegacyModifyOrder')).LegacyModifyOrder,
  { Header: cancelRowTitled('modify') },
);
const LegacyModifyRiskManagement = lateGraphQL(
  async () => (await import('../../spot/levels/LegacyModifyRiskManagement')).LegacyModifyRiskManagement,
  { Header: cancelRowTitled('risk_management') },
);

/** A route about one coin, whose price ticks as long as the route is in use. */
const withPrice = <Name extends RouteName>(key: SubscriptionKey, Screen: ComponentType<Props<Name>>) =>
  withSafeArea((props: Props<Name>) => {
    // All three routes carry a `symbol`, but the generic type can't show that, hence the cast. The
    // compiler won't warn if a new route lacks it.
    const { symbol } = props.route.params as { symbol: string };
    // The array is new on each render, although it holds the same single symbol.
    useSubscribeForInstruments([symbol], withEverything, key);
    return (
      <OrderScreen>
        <Screen {...props} />
      </OrderScreen>
    );
  });

/** Where a new order is entered. */
export const Ticket = withPrice<'Ticket'>('TicketScreen', ({ navigation, route }) => {
  // A missing side becomes Buy here. Null is not replaced by a default value, so it is accepted
  // below and becomes Buy only when the ticket's props are built.
  const { side = Side.Buy, unPermittedOrderTypes } = route.params;
  const isRest = useFlag('restSpotTicket');
  const { props, sheets } = useTicketProps({ navigation, route });
  // Route parameters are checked by type only, so the value is tested again while the app runs.
  const isKnown = side === Side.Buy || side === Side.Sell || side === null;
  // Gives the effect the current callback while its dependencies stay limited to `isKnown`.
  const leave = useEffectEvent(props.onNavigationGoBack);
  // Leaving changes the navigation state, which must not happen during render. With an unknown
  // side, the component first renders null and the effect then leaves.
  useEffect(() => {
    if (!isKnown) leave();
  }, [isKnown]);
  // Comes after the last hook, so the number of hooks is the same whether or not the side is
  // known.
  if (!isKnown) return null;
  // `side` and the two callbacks follow the spread, so they replace shared props of the same name.
  const ticket = {
    ...props,
    side: side ?? Side.Buy,
    // Opens the holdings; the portfolio finds its tab by the name 'OpenTrades'.
    onMarketOrderDone: () => goHome(navigation, 'Portfolio', { screen: 'OpenTrades' }),
    onDisplayExpirySelectorModal: sheets.handleDisplayVintageExpirySelector,
  };
  if (isRest) return <contents.Ticket {...ticket} />;
  // The legacy ticket gets the restriction as a boolean. Without a list, `includes` isn't called
  // and the result is false.
  return <contents.LegacyTicket {...ticket} isCloseOnly={Boolean(unPermittedOrderTypes?.includes('CLOSEONLY'))} />;
});

/** What the screens that change something need to leave and to open their sheets. */
function useChangeProps(navigation: SpotNavigation, symbol: string, list: 'OpenTrades' | 'PendingOrders') {
  // The whole handler object is returned beside the props, because `ModifyOrder` needs two more of
  // its sheets.
  const sheets = useModalHandler({ navigation: navigation });
  return {
    sheets,
    props: {
      symbol,
      // The list is fixed by the caller: 'PendingOrders' for an order and 'OpenTrades' for a
      // holding. The user arrives there even if the route was opened from elsewhere.
      onNavigationGoBack: () => goHome(navigation, 'Portfolio', { screen: list }),
      // Opens the chart on top of this route, which stays in the stack with its input.
      onDisplayFullScreenChart: () => navigation.navigate('FullScreenChart', { symbol, source: 'Order ticket' }),
      onDisplayOrderErrorModal: sheets.handleDisplayOrderError,
      onDisplayInstrumentInfoModal: sheets.handleDisplayInstrumentInfoModal,
      onDisplayCandleIntervalSelectorModal: sheets.handleDisplayCandleIntervalSelector,
    },
  };
}

/** Where a pending order is changed. */
export const ModifyOrder = withPrice<'ModifyOrder'>('ModifyOrder', ({ navigation, route: { params } }) => {
  const { props, sheets } = useChangeProps(navigation, params.symbol, 'PendingOrders');
  // The flag is read on each render, so if it changes while the route is open, the other component
  // is mounted and unsaved input is lost.
  const Screen = useFlag('restSpotModifyOrder') ? contents.ModifyOrder : LegacyModifyOrder;
  return (
    <Screen
      {...props}
      orderId={params.orderId}
      onDisplayConfirmationModal={sheets.handleDisplayConfirmationModal}
      onDisplayExpirySelectorModal={sheets.handleDisplayVintageExpirySelector}
    />
  );
});

/** Where a holding gets its take profit and stop loss. */
export const ModifyRiskManagement = withPrice<'ModifyRiskManagement'>(
  'ModifyRiskManagement',
  ({ navigation, route: { params } }) => {
    // Chosen before the props are built; whichever component is used receives the same `tradeId`
    // and callbacks.
    const Screen = useFlag('restSpotRiskManagement') ? contents.ModifyRiskManagement : LegacyModifyRiskManagement;
    // Only `props` is taken from the hook's result, as this content needs no sheets beyond those
    // already in it. Cancelling leads to the holdings, and a separate callback leads to the
    // pending orders.
    return (
      <Screen
        {...useChangeProps(navigation, params.symbol, 'OpenTrades').props}
        tradeId={params.tradeId}
        onGotoPendingOrders={() => goHome(navigation, 'Portfolio', { screen: 'PendingOrders' })}
      />
    );
  },
);
