import { NavigationContext } from '@react-navigation/native';
import { type ComponentProps, useContext, useEffect, useEffectEvent, useRef } from 'react';
import { OrderType, Side } from '~/design-system';
import { after, type Cancel } from '~/platform/clock';
import { useAccount } from '~/trading/data/account/AccountProvider';
import { TradeDirectionToPembloSide } from '~/trading/data/enumerations/trading';
import { LocaleProvider } from '~/trading/data/locale/LocaleProvider';
import { type PortfolioOrderRow, type PortfolioTradeRow } from '~/trading/data/portfolio/records';
import { useOpenPositionsQuery } from '~/trading/data/portfolio/useOpenPositions';
import { usePendingOrdersQuery, usePortfolioHistoryQuery } from '~/trading/data/portfolio/usePortfolioOrders';
import { rowsOf } from '~/trading/data/portfolio/useRowPages';
import { PortfolioUpdateManager } from '~/trading/frame/margin/PortfolioUpdateManager';
import { AccountUpdateManager, InstrumentStreamManager, PriceStreamManager } from '~/trading/frame/root/streamManagers';
import { GlobalToastsDataContext, GlobalToastsProvider } from '~/trading/screen-kit/toasts/GlobalToastsProvider';
import { type OrderConfirmationParams } from '~/trading/order-actions/actions/OrderConfirmationParams';
import { useCancelOrder } from '~/trading/order-actions/actions/useCancelOrder';
import { useCloseTrade } from '~/trading/order-actions/actions/useCloseTrade';
import { useCreateOrder } from '~/trading/order-actions/actions/useCreateOrder';
import { useModifyOrder } from '~/trading/order-actions/actions/useModifyOrder';
import { type ListSource, listSource } from '~/trading/portfolio/lists/ListSource';
import { useWholeList } from '~/trading/portfolio/lists/useWholeList';
import { READING_MS } from './weather';

/** What the lists of the selected account show. */
export type Lists = {
  accountId?: string;
  trades: ListSource<PortfolioTradeRow>;
  pendingOrders: ListSource<PortfolioOrderRow>;
  orders: ListSource<PortfolioOrderRow>;
};

/** What the customer is about to do. Its name and its figures occur once in a storm, so that it is found again. */
export type Plan = { name: string; taps: number } & (
  | { kind: 'buy'; quantity: number }
  | { kind: 'limit'; quantity: number; price: number }
  | { kind: 'reduce'; quantity: number; trade: PortfolioTradeRow }
  | { kind: 'levels'; takeProfit: number; trade: PortfolioTradeRow }
  | { kind: 'cancel'; order: PortfolioOrderRow }
);
type PlanOf<Kind extends Plan['kind']> = Extract<Plan, { kind: Kind }>;

type Hearing = {
  /** The customer has accepted the confirmation. */
  onAccepted: (plan: Plan) => void;
  /** What the screen says in the end: "done", or why not. */
  onOutcome: (plan: Plan, message: string) => void;
};

type Props = Hearing & {
  plans: readonly Plan[];
  onLists: (lists: Lists) => void;
  onNotice: (message: string) => void;
};

/** The trading app without its looks: what it keeps up to date by itself, its lists, and a customer who trades. */
export const Trader = (props: Props) => (
  <NavigationContext value={navigation}>
    <LocaleProvider>
      <GlobalToastsProvider>
        <InstrumentStreamManager />
        <AccountUpdateManager />
        <PriceStreamManager />
        <PortfolioUpdateManager />
        <Account {...props} />
      </GlobalToastsProvider>
    </LocaleProvider>
  </NavigationContext>
);

const navigation = { isFocused: () => true, navigate: () => undefined } as unknown as ComponentProps<
  typeof NavigationContext
>['value'];

function Account({ plans, onLists, onNotice, ...hearing }: Props) {
  const { id: accountId } = useAccount();
  const open = useOpenPositionsQuery();
  const pending = usePendingOrdersQuery();
  const past = usePortfolioHistoryQuery();
  const lists = {
    accountId,
    trades: listSource(open, open.data),
    pendingOrders: listSource(pending, rowsOf(pending.data)),
    orders: listSource(past, rowsOf(past.data)),
  };
  useWholeList(lists.trades, true);
  useWholeList(lists.pendingOrders, true);
  useEffect(() => onLists(lists));

  const { toastsShowing } = useContext(GlobalToastsDataContext);
  useEffect(() => toastsShowing.forEach(({ message }) => onNotice(message)));
  return plans.map((plan) => {
    const Screen = screens[plan.kind] as (props: Hearing & { plan: Plan }) => null;
    return <Screen key={plan.name} plan={plan} {...hearing} />;
  });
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

const screens = {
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
      displayPrecision: trade.displayPrecision,
    });
    return usePress(() => displayConfirmationModal({ takeProfit }));
  },

  cancel: function Cancellation(props: Hearing & { plan: PlanOf<'cancel'> }) {
    const { id: orderId, quantity, side, type: orderType, instrument: symbol } = props.plan.order;
    const order = { orderId, quantity, side, orderType, symbol };
    const { displayCancelTradeConfirmationModal } = useCancelOrder({ ...useScreen(props), ...order });
    return usePress(displayCancelTradeConfirmationModal);
  },
} satisfies { [Kind in Plan['kind']]: (props: Hearing & { plan: PlanOf<Kind> }) => null };
