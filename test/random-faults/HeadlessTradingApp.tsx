/*
 * Runs the trading app's providers and stream managers together with list readers and simulated
 * orders. The readers report to `SimulatedOrders`, which merges their lists into one snapshot and
 * hands it to `onListsChange`. In the other direction, plans arrive as props, and each plan with a
 * matching screen gets its own component, chosen by kind from the spot or the margin table. These
 * components call the app's order hooks and press their button on mount.
 */
import { NavigationContext } from '@react-navigation/native';
import {
  type ComponentProps,
  type ComponentType,
  useContext,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
} from 'react';
import { OrderType, Side, useLocale } from '~/design-system';
import { runAfter } from '~/platform/clock';
import { useAccount } from '~/trading/data/account/AccountProvider';
import { type TradingExperience } from '~/trading/data/account/UserAccount';
import { PembloSideToSide } from '~/trading/data/enumerations/conversions';
import { TradeDirectionToPembloSide } from '~/trading/data/enumerations/trading';
import { GraphQLProvider, GraphQLSessionGate } from '~/trading/data/graphql/GraphQLProvider';
import { useServerTicket } from '~/trading/data/graphql/useServerTicket';
import { LocaleProvider } from '~/trading/data/locale/LocaleProvider';
import { PortfolioUpdateManager } from '~/trading/frame/portfolio/PortfolioUpdateManager';
import { AccountUpdateManager, InstrumentStreamManager, PriceStreamManager } from '~/trading/frame/root/streamManagers';
import { GlobalToastsDataContext, GlobalToastsProvider } from '~/trading/screen-kit/toasts/GlobalToastsProvider';
import { useCloseTrade } from '~/trading/order-actions/actions/useCloseTrade';
import { useCreateOrder } from '~/trading/order-actions/actions/useCreateOrder';
import { useModifyOrder } from '~/trading/order-actions/actions/useModifyOrder';
import { useValidatedModification } from '~/trading/order-entry/modify-screen/useValidatedModification';
import { ticketSubscription } from '~/trading/order-entry/ticket/ticketGraphQLDocuments';
import { useServerOrderValidation } from '~/trading/order-entry/validation/useServerOrderValidation';
import { createLevelEditor } from '~/trading/risk-management/levels/createLevelEditor';
import { createServerLevelEngine } from '~/trading/risk-management/levels/createServerLevelEngine';
import { getSpotOrderScreens } from './spotOrderScreens';
import { ListReaders, type ListSources, type PortfolioListName, type ReportedList } from './ListReaders';
import {
  CancelOrder,
  type OrderCallbacks,
  type OrderPlan,
  type OrderPlanOfKind,
  useOrderScreenProps,
  usePressOnMount,
} from './orderScreen';
import { CONFIRMATION_DELAY_MS } from './createFaultScenario';

/** Contents of the selected account's lists. */
export type AccountLists = Record<PortfolioListName, ReportedList> & {
  /**
   * Account that was selected when the last list was reported. Missing until the first report.
   */
  accountId?: string;
  experience?: TradingExperience;
};

type Props = OrderCallbacks & {
  listSources: ListSources;
  plans: readonly OrderPlan[];
  /**
   * Called after every report with a new object, even if no row has changed.
   */
  onListsChange: (lists: AccountLists) => void;
  onToast: (message: string) => void;
};

/** Trading app without its user interface: the automatic updates, the lists, and a simulated user who trades. */
export const HeadlessTradingApp = (props: Props) => (
  <NavigationContext value={fakeNavigation}>
    <LocaleProvider>
      <GraphQLProvider>
        <GlobalToastsProvider>
          <InstrumentStreamManager />
          <AccountUpdateManager />
          <PriceStreamManager />
          <PortfolioUpdateManager />
          <SimulatedOrders {...props} />
        </GlobalToastsProvider>
      </GraphQLProvider>
    </LocaleProvider>
  </NavigationContext>
);

/**
 * Lets hooks that need navigation run without a navigator: the screen counts as focused, and
 * navigating does nothing. The cast hides that there are only these three methods, so a hook that
 * calls another one needs it added here.
 */
const fakeNavigation = {
  isFocused: () => true,
  canGoBack: () => false,
  navigate: () => undefined,
} as unknown as ComponentProps<typeof NavigationContext>['value'];

/**
 * Used until a reader reports, and again after it has cleared its list. `rows` is missing, so
 * `createOrderPlans` finds no trade or order in it.
 */
const emptyList: ReportedList = { reload: async () => undefined };

function SimulatedOrders({ listSources, plans, onListsChange, onToast, ...callbacks }: Props) {
  const { id: accountId, experience } = useAccount();
  // A ref, because several readers can report one after the other before the next render, and each
  // report has to build on the previous one. State would also cause an endless loop, as the
  // readers report again after every render.
  const lists = useRef<AccountLists>({ trades: emptyList, pendingOrders: emptyList, orders: emptyList });
  const report = (name: PortfolioListName, list = emptyList) => {
    lists.current = { ...lists.current, accountId, experience, [name]: list };
    onListsChange(lists.current);
  };

  const { toastsShowing } = useContext(GlobalToastsDataContext);
  // Runs after every render, so `onToast` gets the same message repeatedly while its toast is
  // showing.
  useEffect(() => toastsShowing.forEach(({ message }) => onToast(message)));
  return (
    <>
      <ListReaders listSources={listSources} report={report} />
      {plans.map((plan) => {
        // Neither table has to cover every kind: 'sell', for example, has no margin screen. A plan
        // without a screen renders nothing.
        const screens: Partial<Record<OrderPlan['kind'], unknown>> = plan.isSpotOrder
          ? getSpotOrderScreens(listSources.trades)
          : marginOrderScreens;
        const Screen = screens[plan.kind] as ComponentType<OrderCallbacks & { plan: OrderPlan }> | undefined;
        // The name is unique per intent and keeps the component mounted while other plans come and
        // go. With an unstable key, it would mount again and repeat its order.
        return Screen && <Screen key={plan.name} plan={plan} {...callbacks} />;
      })}
    </>
  );
}

/**
 * Handles both kinds. A 'buy' plan becomes a market order without a price, and a 'limit' plan
 * passes on its own price.
 */
function NewOrder(props: OrderCallbacks & { plan: OrderPlanOfKind<'buy' | 'limit'> }) {
  const { plan } = props;
  const order = { ticket: plan, symbol: 'EURUSD', displayPrecision: 5, fillType: 'FOK' } as const;
  const { displayConfirmationModal } = useCreateOrder({ ...useOrderScreenProps(props), ...order });
  return usePressOnMount(() =>
    displayConfirmationModal({
      selectedSide: Side.Buy,
      selectedOrderType: plan.kind === 'limit' ? OrderType.Limit : OrderType.Market,
      amount: plan.quantity,
      price: plan.kind === 'limit' ? plan.price : undefined,
    }),
  );
}

/**
 * Changes the price and the take profit of a pending order. The take profit is entered as a distance, from which the
 * service calculates its price.
 */
function ModifyOrderByDistance(props: OrderCallbacks & { plan: OrderPlanOfKind<'distance'> }) {
  // `firstPips` is typed first and `pips` is the final distance. For intent 2 these are 1008 and
  // 504, so the distance is corrected before submitting. For intent 1 both are 502, and it is
  // typed only once.
  const { order, firstPips, pips } = props.plan;
  const { id: orderId, instrument: symbol, quantity } = order;
  const side = TradeDirectionToPembloSide[order.direction];
  // Starts at the order's current price and changes to the plan's price later. For intent 2 and a
  // long order at 1.1, that is 1.0997.
  const [price, setPrice] = useState(order.price);
  const { lang } = useLocale();
  const ticket = useServerTicket(ticketSubscription);
  const { validateOrder } = useServerOrderValidation(
    ticket,
    { symbol, type: 'LIMIT', side: PembloSideToSide[side], quantity, price },
    [],
  );
  // Created only once, so that typed distances survive renders. The editor therefore keeps the
  // order's old price in `order`, while the two validation hooks around it get the current `price`
  // on each render.
  const [editor] = useState(() =>
    createLevelEditor({
      engine: createServerLevelEngine(ticket, ['PIPS', 'PRICE']),
      order: {
        instrument: symbol,
        pipLocation: -4,
        contractSize: 1,
        orderType: OrderType.Limit,
        side,
        price,
        quantity,
      },
      lang,
      displayPrecision: 5,
      existing: { takeProfit: { takeProfitField: 'PRICE' }, stopLoss: { stopLossField: 'PRICE' } },
    }),
  );
  const { modify } = useValidatedModification({
    ...useOrderScreenProps(props),
    levels: { current: editor },
    validateOrder,
    onModify: () => undefined,
    orderId,
    selectedOrderType: OrderType.Limit,
    selectedSide: side,
    symbol,
    amount: quantity,
    price,
    displayPrecision: 5,
  });
  const typeDistance = (distance: number) => editor.change('takeProfit', { pips: String(distance), enabled: true });
  // An effect event calls the `modify` of the latest render, which knows the new price. Calling
  // `modify` directly after `setPrice` would still use the old one.
  const submit = useEffectEvent(() => void modify());
  // Submits once the new price has been rendered. On mount the prices differ by at least one pip,
  // so nothing is sent yet. The plan object has to stay the same between renders, because a new
  // one with an equal price would submit again.
  useEffect(() => {
    if (price === props.plan.price) submit();
  }, [price, props.plan]);
  usePressOnMount(() => {
    editor.setEnabled(true);
    typeDistance(firstPips);
    // Waits until the service has responded to the first distance.
    runAfter(2 * CONFIRMATION_DELAY_MS, () => {
      // The final distance has to be typed before the price is set, because the price change
      // triggers the submission.
      if (pips !== firstPips) typeDistance(pips);
      setPrice(props.plan.price);
    });
  });
  return null;
}

/**
 * Screens for accounts that aren't spot accounts. `createOrderPlans` creates 'sell' only for spot
 * accounts, so it is excluded below; any other kind that is missing here is a type error.
 */
const marginOrderScreens = {
  // The gate has to be outside the component. Inside it, the ticket and validation hooks would run
  // even while the gate shows its fallback.
  distance: (props: OrderCallbacks & { plan: OrderPlanOfKind<'distance'> }) => (
    <GraphQLSessionGate fallback={null}>
      <ModifyOrderByDistance {...props} />
    </GraphQLSessionGate>
  ),
  buy: NewOrder,
  limit: NewOrder,

  // Closes only part of the trade: intent 2 closes 0.03, and `createOrderPlans` picks trades of at
  // least 0.1.
  reduce: function Reduce(props: OrderCallbacks & { plan: OrderPlanOfKind<'reduce'> }) {
    const { trade, quantity } = props.plan;
    const { displayCloseTradeConfirmationModal } = useCloseTrade({
      ...useOrderScreenProps(props),
      tradeId: trade.id,
      quantity,
      side: TradeDirectionToPembloSide[trade.direction],
      symbol: trade.instrument,
      fillType: trade.fillType?.[0],
      isReduceTrade: true,
    });
    return usePressOnMount(() => displayCloseTradeConfirmationModal('ReduceOrder'));
  },

  // Changes only the take profit; amount and price are those of the trade. A long trade at 1.1
  // gets a take profit of 2, its doubled price after rounding.
  levels: function Levels(props: OrderCallbacks & { plan: OrderPlanOfKind<'levels'> }) {
    const { trade, takeProfit } = props.plan;
    const { displayConfirmationModal } = useModifyOrder({
      ...useOrderScreenProps(props),
      orderId: trade.id,
      selectedOrderType: OrderType.Market,
      selectedSide: TradeDirectionToPembloSide[trade.direction],
      symbol: trade.instrument,
      amount: trade.quantity,
      price: trade.price,
      displayPrecision: 5,
    });
    return usePressOnMount(() => displayConfirmationModal({ takeProfit }));
  },

  cancel: CancelOrder,
} satisfies {
  [Kind in Exclude<OrderPlan['kind'], 'sell'>]: ComponentType<OrderCallbacks & { plan: OrderPlanOfKind<Kind> }>;
};
