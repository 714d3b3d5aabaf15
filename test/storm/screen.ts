import { useEffect, useEffectEvent, useRef } from 'react';
import { after, type Cancel } from '~/platform/clock';
import { TradeDirectionToPembloSide } from '~/trading/data/enumerations/trading';
import { type OrderConfirmationParams } from '~/trading/order-actions/actions/OrderConfirmationParams';
import { useCancelOrder } from '~/trading/order-actions/actions/useCancelOrder';
import { type Row } from './lists';
import { READING_MS } from './weather';

/** What the customer is about to do. Its name and its figures occur once in a storm, so that it is found again. */
export type Plan = { name: string; taps: number; isAboutCoins: boolean } & (
  | { kind: 'buy'; quantity: number }
  /** Coins that are held. */
  | { kind: 'sell'; quantity: number; trade: Row }
  | { kind: 'limit'; quantity: number; price: number }
  | { kind: 'reduce'; quantity: number; trade: Row }
  | { kind: 'levels'; takeProfit: number; trade: Row }
  | { kind: 'cancel'; order: Row }
  /** Types a distance, and in the last moment another price and perhaps distance: the service works out the level. */
  | { kind: 'distance'; price: number; firstPips: number; pips: number; takeProfit: number; order: Row }
);
export type PlanOf<Kind extends Plan['kind']> = Extract<Plan, { kind: Kind }>;

export type Hearing = {
  /** The customer has accepted the confirmation. */
  onAccepted: (plan: Plan) => void;
  /** What the screen says in the end: "done", or why not. */
  onOutcome: (plan: Plan, message: string) => void;
};

/** What the actions ask of a screen. The confirmation is accepted, unless it has gone with its screen by then. */
export function useScreen({ plan, onAccepted, onOutcome }: Hearing & { plan: Plan }) {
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

export function usePress(press: () => void) {
  const pressOnce = useEffectEvent(press);
  useEffect(() => pressOnce(), []);
  return null;
}

export function Cancellation(props: Hearing & { plan: PlanOf<'cancel'> }) {
  const { id: orderId, quantity, direction, type: orderType, instrument: symbol } = props.plan.order;
  const side = TradeDirectionToPembloSide[direction];
  const order = { orderId, quantity, side, orderType, symbol };
  const { displayCancelTradeConfirmationModal } = useCancelOrder({ ...useScreen(props), ...order });
  return usePress(displayCancelTradeConfirmationModal);
}
