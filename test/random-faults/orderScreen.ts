import { useEffect, useEffectEvent, useRef } from 'react';
import { type Cancel, runAfter } from '~/platform/clock';
import { TradeDirectionToPembloSide } from '~/trading/data/enumerations/trading';
import { type OrderConfirmationParams } from '~/trading/order-actions/actions/OrderConfirmationParams';
import { useCancelOrder } from '~/trading/order-actions/actions/useCancelOrder';
import { type ListRow } from './ListReaders';
import { CONFIRMATION_DELAY_MS } from './createFaultScenario';

/** What the customer is about to do. Its name and its figures occur once in a storm, so that it is found again. */
export type OrderPlan = { name: string; taps: number; isAboutCoins: boolean } & (
  | { kind: 'buy'; quantity: number }
  /** Coins that are held. */
  | { kind: 'sell'; quantity: number; trade: ListRow }
  | { kind: 'limit'; quantity: number; price: number }
  | { kind: 'reduce'; quantity: number; trade: ListRow }
  | { kind: 'levels'; takeProfit: number; trade: ListRow }
  | { kind: 'cancel'; order: ListRow }
  /** Types a distance, and in the last moment another price and perhaps distance: the service works out the level. */
  | { kind: 'distance'; price: number; firstPips: number; pips: number; takeProfit: number; order: ListRow }
);
export type OrderPlanOfKind<Kind extends OrderPlan['kind']> = Extract<OrderPlan, { kind: Kind }>;

export type OrderCallbacks = {
  /** The customer has accepted the confirmation. */
  onAccepted: (plan: OrderPlan) => void;
  /** What the screen says in the end: "done", or why not. */
  onOutcome: (plan: OrderPlan, message: string) => void;
};

/** What the actions ask of a screen. The confirmation is accepted, unless it has gone with its screen by then. */
export function useOrderScreenProps({ plan, onAccepted, onOutcome }: OrderCallbacks & { plan: OrderPlan }) {
  const cancelConfirmation = useRef<Cancel>(undefined);
  useEffect(() => () => cancelConfirmation.current?.(), []);
  const acceptLater = ({ onConfirmButtonPress }: OrderConfirmationParams) => {
    cancelConfirmation.current = runAfter(CONFIRMATION_DELAY_MS, () => {
      onAccepted(plan);
      for (let tap = 0; tap < plan.taps; tap += 1) onConfirmButtonPress(() => undefined);
    });
  };
  const reportDone = () => onOutcome(plan, 'done');
  return {
    name: plan.name,
    onDisplayConfirmationModal: acceptLater,
    onDisplayTradeCloseConfirmationModal: acceptLater,
    onDisplayPendingOrderCancelConfirmationModal: acceptLater,
    onDisplayOrderErrorModal: ({ message }: { message: string }) => onOutcome(plan, message),
    onNavigationGoBack: reportDone,
    onTradeCloseFinish: reportDone,
    onCancelPendingOrderFinish: (hasFailed: boolean) => (hasFailed ? undefined : reportDone()),
  };
}

export function usePressOnMount(press: () => void) {
  const pressOnce = useEffectEvent(press);
  useEffect(() => pressOnce(), []);
  return null;
}

export function CancelOrder(props: OrderCallbacks & { plan: OrderPlanOfKind<'cancel'> }) {
  const { id: orderId, quantity, direction, type: orderType, instrument: symbol } = props.plan.order;
  const side = TradeDirectionToPembloSide[direction];
  const order = { orderId, quantity, side, orderType, symbol };
  const { displayCancelTradeConfirmationModal } = useCancelOrder({ ...useOrderScreenProps(props), ...order });
  return usePressOnMount(displayCancelTradeConfirmationModal);
}
