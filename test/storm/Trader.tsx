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
import { after, type Cancel } from '~/platform/clock';
import { useAccount } from '~/trading/data/account/AccountProvider';
import { PembloSideToSide } from '~/trading/data/enumerations/conversions';
import { TradeDirectionToPembloSide } from '~/trading/data/enumerations/trading';
import { GraphQLProvider, GraphQLReader } from '~/trading/data/graphql/GraphQLProvider';
import { useServerTicket } from '~/trading/data/graphql/useServerTicket';
import { LocaleProvider } from '~/trading/data/locale/LocaleProvider';
import { PortfolioUpdateManager } from '~/trading/frame/portfolio/PortfolioUpdateManager';
import { AccountUpdateManager, InstrumentStreamManager, PriceStreamManager } from '~/trading/frame/root/streamManagers';
import { GlobalToastsDataContext, GlobalToastsProvider } from '~/trading/screen-kit/toasts/GlobalToastsProvider';
import { type OrderConfirmationParams } from '~/trading/order-actions/actions/OrderConfirmationParams';
import { useCancelOrder } from '~/trading/order-actions/actions/useCancelOrder';
import { useCloseTrade } from '~/trading/order-actions/actions/useCloseTrade';
import { useCreateOrder } from '~/trading/order-actions/actions/useCreateOrder';
import { useModifyOrder } from '~/trading/order-actions/actions/useModifyOrder';
import { ticketSubscription } from '~/trading/order-entry/ticket/ticketDocuments';
import { useServerOrder } from '~/trading/order-entry/validation/useServerOrder';
import { createLevelEditor } from '~/trading/risk-management/levels/createLevelEditor';
import { serverLevels } from '~/trading/risk-management/levels/serverLevels';
import { type List, type ListName, ListReaders, type Origins, type Row } from './lists';
import { READING_MS } from './weather';

/** What the lists of the selected account show. */
export type Lists = Record<ListName, List> & { accountId?: string };

/** What the customer is about to do. Its name and its figures occur once in a storm, so that it is found again. */
export type Plan = { name: string; taps: number } & (
  | { kind: 'buy'; quantity: number }
  | { kind: 'limit'; quantity: number; price: number }
  | { kind: 'reduce'; quantity: number; trade: Row }
  | { kind: 'levels'; takeProfit: number; trade: Row }
  | { kind: 'cancel'; order: Row }
  /** Types one distance, and another in the last moment: the service works out the price. */
  | { kind: 'distance'; pips: number; takeProfit: number; order: Row }
);
type PlanOf<Kind extends Plan['kind']> = Extract<Plan, { kind: Kind }>;

type Hearing = {
  /** The customer has accepted the confirmation. */
  onAccepted: (plan: Plan) => void;
  /** What the screen says in the end: "done", or why not. */
  onOutcome: (plan: Plan, message: string) => void;
};

type Props = Hearing & {
  origins: Origins;
  plans: readonly Plan[];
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

const navigation = { isFocused: () => true, navigate: () => undefined } as unknown as ComponentProps<
  typeof NavigationContext
>['value'];

const nothing: List = { reload: async () => undefined };

function Account({ origins, plans, onLists, onNotice, ...hearing }: Props) {
  const { id: accountId } = useAccount();
  const lists = useRef<Lists>({ trades: nothing, pendingOrders: nothing, orders: nothing });
  const report = (name: ListName, list = nothing) => {
    lists.current = { ...lists.current, accountId, [name]: list };
    onLists(lists.current);
  };

  const { toastsShowing } = useContext(GlobalToastsDataContext);
  useEffect(() => toastsShowing.forEach(({ message }) => onNotice(message)));
  return (
    <>
      <ListReaders origins={origins} report={report} />
      {plans.map((plan) => {
        const Screen = screens[plan.kind] as ComponentType<Hearing & { plan: Plan }>;
        return <Screen key={plan.name} plan={plan} {...hearing} />;
      })}
    </>
  );
}

/** What the actions ask of a screen. The confirmation is accepted, unless it has gone with its screen by then. */
function useScreen({ plan, onAccepted, onOutcome }: Hearing & { plan: Plan }) {
  const putAway = useRef<Cancel>(undefined);
  useEffect(() => () => putAway.current?.(), []);
  const display = ({ onConfirmButtonPress }: OrderConfirmationParams) => {
    putAway.current = after(READING_MS, () => {
      onAccepted(plan);
      for (let tap = 0; tap < plan.taps; tap += 1) onConfirmButtonPress(() => undefined);
    });
  };
  const done = () => onOutcome(plan, 'done');
  return {
    name: plan.name,
    onDisplayConfirmationModal: display,
    onDisplayTradeCloseConfirmationModal: display,
    onDisplayPendingOrderCancelConfirmationModal: display,
    onDisplayOrderErrorModal: ({ message }: { message: string }) => onOutcome(plan, message),
    onNavigationGoBack: done,
    onTradeCloseFinish: done,
    onCancelPendingOrderFinish: (hasFailed: boolean) => (hasFailed ? undefined : done()),
  };
}

function usePress(press: () => void) {
  const pressOnce = useEffectEvent(press);
  useEffect(() => pressOnce(), []);
  return null;
}

function NewOrder(props: Hearing & { plan: PlanOf<'buy' | 'limit'> }) {
  const { plan } = props;
  const order = { ticket: plan, symbol: 'EURUSD', displayPrecision: 5, fillType: 'FOK' } as const;
  const { displayConfirmationModal } = useCreateOrder({ ...useScreen(props), ...order });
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
  const { order, pips } = props.plan;
  const { id: orderId, instrument: symbol, price, quantity } = order;
  const side = TradeDirectionToPembloSide[order.direction];
  const screen = useScreen(props);
  const { lang } = useLocale();
  const ticket = useServerTicket(ticketSubscription);
  const { judge } = useServerOrder(
    ticket,
    { symbol, type: 'LIMIT', side: PembloSideToSide[side], quantity, price },
    [],
  );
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
  const { displayConfirmationModal } = useModifyOrder({
    ...screen,
    orderId,
    selectedOrderType: OrderType.Limit,
    selectedSide: side,
    symbol,
    amount: quantity,
    price,
    displayPrecision: 5,
  });
  const type = (distance: number) => editor.change('takeProfit', { pips: String(distance), enabled: true });
  const press = async () => {
    type(pips);
    const [levels, obstacle] = await Promise.all([editor.settle(), judge()]);
    if (levels && !obstacle) displayConfirmationModal(levels);
  };
  usePress(() => {
    editor.expand(true);
    type(2 * pips);
    // By then the first one has been answered.
    after(2 * READING_MS, () => void press());
  });
  return null;
}

const screens = {
  distance: (props: Hearing & { plan: PlanOf<'distance'> }) => (
    <GraphQLReader fallback={null}>
      <Distance {...props} />
    </GraphQLReader>
  ),
  buy: NewOrder,
  limit: NewOrder,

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

  cancel: function Cancellation(props: Hearing & { plan: PlanOf<'cancel'> }) {
    const { id: orderId, quantity, direction, type: orderType, instrument: symbol } = props.plan.order;
    const side = TradeDirectionToPembloSide[direction];
    const order = { orderId, quantity, side, orderType, symbol };
    const { displayCancelTradeConfirmationModal } = useCancelOrder({ ...useScreen(props), ...order });
    return usePress(displayCancelTradeConfirmationModal);
  },
} satisfies { [Kind in Plan['kind']]: ComponentType<Hearing & { plan: PlanOf<Kind> }> };
