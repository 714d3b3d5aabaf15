import { useEffect, useEffectEvent, useRef } from 'react';
import { type Cancel, runAfter } from '~/platform/clock';
import { TradeDirectionToPembloSide } from '~/trading/data/enumerations/trading';
import { type OrderConfirmationParams } from '~/trading/order-actions/actions/OrderConfirmationParams';
import { useCancelOrder } from '~/trading/order-actions/actions/useCancelOrder';
import { type ListRow } from './ListReaders';
import { CONFIRMATION_DELAY_MS } from './createFaultScenario';

/**
 * Order that the user is about to place or change. Its name and amounts are unique within a test, so that it can be
 * recognised later.
 */
export type OrderPlan = { name: string; taps: number; isSpotOrder: boolean } & (
  | { kind: 'buy'; quantity: number }
  /** Sells coins that the account holds. */
  | { kind: 'sell'; quantity: number; trade: ListRow }
  | { kind: 'limit'; quantity: number; price: number }
  | { kind: 'reduce'; quantity: number; trade: ListRow }
  | { kind: 'levels'; takeProfit: number; trade: ListRow }
  | { kind: 'cancel'; order: ListRow }
  /**
   * Enters the take profit as a distance, from which the service calculates the price. Changes the order's price, and
   * sometimes the distance, at the last moment.
   */
  | { kind: 'distance'; price: number; firstPips: number; pips: number; takeProfit: number; order: ListRow }
);
export type OrderPlanOfKind<Kind extends OrderPlan['kind']> = Extract<OrderPlan, { kind: Kind }>;

export type OrderCallbacks = {
  /** Called when the user accepts the confirmation. */
  onAccepted: (plan: OrderPlan) => void;
  /** Called with the outcome that the app shows: "done" or an error message. */
  onOutcome: (plan: OrderPlan, message: string) => void;
};

/**
 * Returns the props that the order hooks need. The confirmation is accepted automatically, unless its screen has been
 * closed by then.
 */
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
