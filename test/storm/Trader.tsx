/*
 * Runs the trading app's own providers, stream managers and order hooks without its screens, and
 * carries out the given plans with them. `Account` sits below the providers because it reads their
 * contexts; the list readers report into it, and it hands the merged lists and the toasts to the
 * callbacks in its props. Each plan is matched by its kind to a small component that feeds the
 * plan's figures into the app's order hooks and presses. Plans about coins take their component
 * from `coinScreens`, the others from `screens`.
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
import { after } from '~/platform/clock';
import { useAccount } from '~/trading/data/account/AccountProvider';
import { type TradingExperience } from '~/trading/data/account/UserAccount';
import { PembloSideToSide } from '~/trading/data/enumerations/conversions';
import { TradeDirectionToPembloSide } from '~/trading/data/enumerations/trading';
import { GraphQLProvider, GraphQLReader } from '~/trading/data/graphql/GraphQLProvider';
import { useServerTicket } from '~/trading/data/graphql/useServerTicket';
import { LocaleProvider } from '~/trading/data/locale/LocaleProvider';
import { PortfolioUpdateManager } from '~/trading/frame/portfolio/PortfolioUpdateManager';
import { AccountUpdateManager, InstrumentStreamManager, PriceStreamManager } from '~/trading/frame/root/streamManagers';
import { GlobalToastsDataContext, GlobalToastsProvider } from '~/trading/screen-kit/toasts/GlobalToastsProvider';
import { useCloseTrade } from '~/trading/order-actions/actions/useCloseTrade';
import { useCreateOrder } from '~/trading/order-actions/actions/useCreateOrder';
import { useModifyOrder } from '~/trading/order-actions/actions/useModifyOrder';
import { useModification } from '~/trading/order-entry/modify-screen/useModification';
import { ticketSubscription } from '~/trading/order-entry/ticket/ticketDocuments';
import { useServerOrder } from '~/trading/order-entry/validation/useServerOrder';
import { createLevelEditor } from '~/trading/risk-management/levels/createLevelEditor';
import { serverLevels } from '~/trading/risk-management/levels/serverLevels';
import { coinScreens } from './coinScreens';
import { type List, type ListName, ListReaders, type Origins } from './lists';
import { Cancellation, type Hearing, type Plan, type PlanOf, usePress, useScreen } from './screen';
import { READING_MS } from './weather';

/** What the lists of the selected account show. */
export type Lists = Record<ListName, List> & { accountId?: string; experience?: TradingExperience };

type Props = Hearing & {
  origins: Origins;
  plans: readonly Plan[];
  /**
   * Called with the whole record each time one list reports, not just with the list that changed.
   */
  onLists: (lists: Lists) => void;
  onNotice: (message: string) => void;
};

/** The trading app without its looks: what it keeps up to date by itself, its lists, and a customer who trades. */
export const Trader = (props: Props) => (
  <NavigationContext value={navigation}>
    <LocaleProvider>
      <GraphQLProvider>
        <GlobalToastsProvider>
          <InstrumentStreamManager />
          <AccountUpdateManager />
          <PriceStreamManager />
          <PortfolioUpdateManager />
          <Account {...props} />
        </GlobalToastsProvider>
      </GraphQLProvider>
    </LocaleProvider>
  </NavigationContext>
);

/**
 * Holds just these three functions, which the cast hides: code below `Trader` that calls another
 * navigation function would throw. `isFocused` answers true, so a screen that asks takes itself
 * for the one in front.
 */
const navigation = {
  isFocused: () => true,
  canGoBack: () => false,
  navigate: () => undefined,
} as unknown as ComponentProps<typeof NavigationContext>['value'];

/**
 * Has neither rows nor an error. `judgeLists` tells this apart from an empty list, so a list that
 * has not reported counts as a difference even when the books hold nothing.
 */
const nothing: List = { reload: async () => undefined };

function Account({ origins, plans, onLists, onNotice, ...hearing }: Props) {
  const { id: accountId, experience } = useAccount();
  // A ref and not state, because several readers can report in the same commit: each report then
  // builds on the one before, not on the record of the last render, and storing it doesn't render
  // `Account` again.
  const lists = useRef<Lists>({ trades: nothing, pendingOrders: nothing, orders: nothing });
  // A reader that leaves reports undefined, and the default turns that into `nothing`, which drops
  // its old rows. The record is copied, so one already handed to `onLists` stays as it was.
  const report = (name: ListName, list = nothing) => {
    lists.current = { ...lists.current, accountId, experience, [name]: list };
    onLists(lists.current);
  };

  const { toastsShowing } = useContext(GlobalToastsDataContext);
  // Without a dependency list this runs after every render, so a toast that is still showing is
  // passed on again; `onNotice` has to bear the repetition.
  useEffect(() => toastsShowing.forEach(({ message }) => onNotice(message)));
  return (
    <>
      <ListReaders origins={origins} report={report} />
      {plans.map((plan) => {
        // The casts give up the link between kind and component; for `screens` the `satisfies`
        // below checks it. A kind without an entry, such as `sell` outside of coins, renders
        // nothing. Both sources return constant components, so a new render of `Account` doesn't
        // remount a screen halfway through its plan. The plan's name is the key and has to be
        // unique.
        const own: Partial<Record<Plan['kind'], unknown>> = plan.isAboutCoins ? coinScreens(origins.trades) : screens;
        const Screen = own[plan.kind] as ComponentType<Hearing & { plan: Plan }> | undefined;
        return Screen && <Screen key={plan.name} plan={plan} {...hearing} />;
      })}
    </>
  );
}

function NewOrder(props: Hearing & { plan: PlanOf<'buy' | 'limit'> }) {
  const { plan } = props;
  const order = { ticket: plan, symbol: 'EURUSD', displayPrecision: 5, fillType: 'FOK' } as const;
  const { displayConfirmationModal } = useCreateOrder({ ...useScreen(props), ...order });
  // A market order passes no price; only a limit plan carries one.
  return usePress(() =>
    displayConfirmationModal({
      selectedSide: Side.Buy,
      selectedOrderType: plan.kind === 'limit' ? OrderType.Limit : OrderType.Market,
      amount: plan.quantity,
      price: plan.kind === 'limit' ? plan.price : undefined,
    }),
  );
}

/** The form of a pending order whose levels the service works out. */
function Distance(props: Hearing & { plan: PlanOf<'distance'> }) {
  const { order, firstPips, pips } = props.plan;
  const { id: orderId, instrument: symbol, quantity } = order;
  const side = TradeDirectionToPembloSide[order.direction];
  // Starts at the order's present price and moves to the plan's later; that move is what triggers
  // the press below.
  const [price, setPrice] = useState(order.price);
  const { lang } = useLocale();
  const ticket = useServerTicket(ticketSubscription);
  const { judge } = useServerOrder(
    ticket,
    { symbol, type: 'LIMIT', side: PembloSideToSide[side], quantity, price },
    [],
  );
  // Built once, since it holds what has been typed. The price given here therefore stays the
  // order's first one, while `judge` and `useModification` get the current `price` with each
  // render.
  const [editor] = useState(() =>
    createLevelEditor({
      engine: serverLevels(ticket, ['PIPS', 'PRICE']),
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
  const { modify } = useModification({
    ...useScreen(props),
    levels: { current: editor },
    judge,
    onModify: () => undefined,
    orderId,
    selectedOrderType: OrderType.Limit,
    selectedSide: side,
    symbol,
    amount: quantity,
    price,
    displayPrecision: 5,
  });
  const type = (distance: number) => editor.change('takeProfit', { pips: String(distance), enabled: true });
  const press = useEffectEvent(() => void modify());
  // Pressing waits for the render in which the new price has reached `judge` and `modify`; called
  // straight after `setPrice`, `modify` would still carry the old one. The plan's price must
  // differ from the order's: were both 1.1, this would press at mount, before a distance was
  // typed.
  useEffect(() => {
    if (price === props.plan.price) press();
  }, [price, props.plan]);
  usePress(() => {
    editor.expand(true);
    type(firstPips);
    // By then the first one has been answered.
    after(2 * READING_MS, () => {
      // With 20 and then 35 pips the editor gets both, and 35 stands when the press comes; equal
      // distances are typed once.
      if (pips !== firstPips) type(pips);
      setPrice(props.plan.price);
    });
  });
  return null;
}

/**
 * `Distance` is wrapped here and not within itself, so that its own hooks run below the reader.
 */
const screens = {
  distance: (props: Hearing & { plan: PlanOf<'distance'> }) => (
    <GraphQLReader fallback={null}>
      <Distance {...props} />
    </GraphQLReader>
  ),
  buy: NewOrder,
  limit: NewOrder,

  // The quantity is the part to close and comes from the plan, not from the trade. A row without
  // `fillType` passes undefined.
  reduce: function Reduce(props: Hearing & { plan: PlanOf<'reduce'> }) {
    const { trade, quantity } = props.plan;
    const { displayCloseTradeConfirmationModal } = useCloseTrade({
      ...useScreen(props),
      tradeId: trade.id,
      quantity,
      side: TradeDirectionToPembloSide[trade.direction],
      symbol: trade.instrument,
      fillType: trade.fillType?.[0],
      isReduceTrade: true,
    });
    return usePress(() => displayCloseTradeConfirmationModal('ReduceOrder'));
  },

  // The trade's own quantity and price go along unchanged; the new level comes only with the
  // press.
  levels: function Levels(props: Hearing & { plan: PlanOf<'levels'> }) {
    const { trade, takeProfit } = props.plan;
    const { displayConfirmationModal } = useModifyOrder({
      ...useScreen(props),
      orderId: trade.id,
      selectedOrderType: OrderType.Market,
      selectedSide: TradeDirectionToPembloSide[trade.direction],
      symbol: trade.instrument,
      amount: trade.quantity,
      price: trade.price,
      displayPrecision: 5,
    });
    return usePress(() => displayConfirmationModal({ takeProfit }));
  },

  cancel: Cancellation,
} satisfies { [Kind in Exclude<Plan['kind'], 'sell'>]: ComponentType<Hearing & { plan: PlanOf<Kind> }> };
