/*
 * Carries out simulated order plans by driving the trading code's own hooks, without showing an
 * order form for buy, sell and limit plans. Those three share one path: a simulated input starts
 * with a wrong quantity, is corrected after a delay, and then has its order checked and handed to
 * the confirmation modal. The two variants differ in where the calculated order comes from. Take
 * profit changes use a level editor instead, whose engine is passed in. The tables at the end map
 * the kind of a plan to its screen.
 */
import { type ComponentType, useEffect, useEffectEvent, useState } from 'react';
import { OrderType, Side, useLocale } from '~/design-system';
import { runAfter } from '~/platform/clock';
import { GraphQLSessionGate } from '~/trading/data/graphql/GraphQLProvider';
import { useServerTicket } from '~/trading/data/graphql/useServerTicket';
import { type InstrumentDetails } from '~/trading/data/instruments/InstrumentDetails';
import { useCreateOrder } from '~/trading/order-actions/actions/useCreateOrder';
import { useValidatedModification } from '~/trading/order-entry/modify-screen/useValidatedModification';
import { TicketInstrumentLoader } from '~/trading/order-entry/ticket/TicketInstrumentLoader';
import { createLevelEditor } from '~/trading/risk-management/levels/createLevelEditor';
import { type LevelEngine } from '~/trading/risk-management/levels/LevelEngine';
import { createServerLevelEngine } from '~/trading/risk-management/levels/createServerLevelEngine';
import { riskManagementSubscription } from '~/trading/spot/levels/LegacyModifyRiskManagement';
import { spotLevelEngine } from '~/trading/spot/levels/spotLevelEngine';
import { useServerCalculatedSpotOrder } from '~/trading/spot/order-screen/useServerCalculatedSpotOrder';
import {
  type GetLatestSpotOrder,
  useCheckSpotOrderBeforeConfirm,
} from '~/trading/spot/order-screen/useCheckSpotOrderBeforeConfirm';
import { type SpotOrderInput, useCalculatedSpotOrder } from '~/trading/spot/order-screen/useCalculatedSpotOrder';
import { ticketSubscription } from '~/trading/spot/ticket/spotTicketGraphQLDocuments';
import {
  CancelOrder,
  type OrderCallbacks,
  type OrderPlan,
  type OrderPlanOfKind,
  useOrderScreenProps,
  usePressOnMount,
} from './orderScreen';
import { CONFIRMATION_DELAY_MS } from './createFaultScenario';

type Props<Kind extends OrderPlan['kind']> = OrderCallbacks & { plan: OrderPlanOfKind<Kind> };
type SpotOrderProps = Props<'buy' | 'sell' | 'limit'>;

/**
 * Only a sell plan brings a trade, so it uses that trade's instrument. Buy and limit plans are
 * always for SOLUSD.
 */
const getSpotInstrument = (plan: SpotOrderProps['plan']) => (plan.kind === 'sell' ? plan.trade.instrument : 'SOLUSD');

/**
 * Returns the order in the ticket. It starts with twice the planned quantity, which is corrected at the last moment.
 */
function useSimulatedSpotInput(plan: SpotOrderProps['plan']): SpotOrderInput {
  // With a planned quantity of 3, the input starts at 6 and later becomes 3. The planned quantity
  // must not be 0, because both values would then be equal and the input would count as complete
  // from the first render.
  const [coins, setCoins] = useState(2 * plan.quantity);
  // The effect depends on the identity of the plan, so a new plan object restarts the delay even
  // if its content is the same.
  useEffect(() => runAfter(2 * CONFIRMATION_DELAY_MS, () => setCoins(plan.quantity)), [plan]);
  return {
    coins,
    source: 'UNIT',
    side: plan.kind === 'sell' ? Side.Sell : Side.Buy,
    orderType: plan.kind === 'limit' ? OrderType.Limit : OrderType.Market,
    price: plan.kind === 'limit' ? plan.price : undefined,
  };
}

/** Presses the ticket's button immediately after the last keystroke. */
function SubmitOrder({
  input,
  getLatestOrder,
  ...props
}: SpotOrderProps & { input: SpotOrderInput; getLatestOrder: GetLatestSpotOrder }) {
  const { plan } = props;
  const screen = useOrderScreenProps(props);
  const { check } = useCheckSpotOrderBeforeConfirm({ ...screen, getLatestOrder });
  const order = { ticket: plan, symbol: getSpotInstrument(plan), displayPrecision: 2, fillType: 'IOC' } as const;
  const { displayConfirmationModal } = useCreateOrder({ ...screen, ...order });
  // As an effect event, this can stay out of the dependencies of the effect below. A plain
  // function listed there would be new on every render and would submit the order again each time.
  const submit = useEffectEvent(async () => {
    const latestOrder = await check();
    // Without a checked order, no confirmation opens. Nothing here tries again, as the effect only
    // runs when `isInputComplete` changes.
    if (!latestOrder) return;
    const { side: selectedSide, orderType: selectedOrderType, price } = input;
    // The amount and the estimates are taken from the same checked order, not from the input, so
    // that they belong together.
    const { coins: amount, estimates } = latestOrder;
    displayConfirmationModal({ selectedSide, selectedOrderType, price, amount, estimates });
  });
  const isInputComplete = input.coins === plan.quantity;
  // Also runs on mount, when the quantity is still doubled and nothing is submitted.
  useEffect(() => {
    if (isInputComplete) void submit();
  }, [isInputComplete]);
  return null;
}

/**
 * The form is a component of its own because its hooks need the loaded instrument. The delay
 * before the quantity is corrected therefore starts when the loader renders the form.
 */
const GatewaySpotOrder = (props: SpotOrderProps) => (
  <TicketInstrumentLoader
    symbol={getSpotInstrument(props.plan)}
    name={props.plan.name}
    onNavigationGoBack={noop}
    onDisplayInstrumentInfoModal={noop}
  >
    {(instrument) => <GatewayOrderForm {...props} instrument={instrument} />}
  </TicketInstrumentLoader>
);
/**
 * Can be declared after its use, because the component above only reads it when it renders.
 */
const noop = () => undefined;

function GatewayOrderForm({ instrument, ...props }: SpotOrderProps & { instrument: InstrumentDetails }) {
  const { plan } = props;
  const input = useSimulatedSpotInput(plan);
  const calculatedOrder = useCalculatedSpotOrder(input, instrument, {
    quantity: plan.kind === 'sell' ? plan.trade.quantity : 0,
  });
  // The order was already calculated during this render. The function only wraps it in a promise,
  // to fit the same type as the server's version.
  return <SubmitOrder {...props} input={input} getLatestOrder={async () => calculatedOrder} />;
}

function GraphQLSpotOrder(props: SpotOrderProps) {
  const input = useSimulatedSpotInput(props.plan);
  const ticket = useServerTicket(ticketSubscription);
  const { getLatestOrder } = useServerCalculatedSpotOrder(ticket, getSpotInstrument(props.plan), input);
  return <SubmitOrder {...props} input={input} getLatestOrder={getLatestOrder} />;
}

/** Changes a holding's take profit. A different value is entered first and corrected at the last moment. */
function ModifySpotLevels({ engine, ...props }: Props<'levels'> & { engine: LevelEngine }) {
  const { trade, takeProfit } = props.plan;
  const { id: orderId, instrument: symbol, price, quantity } = trade;
  const { lang } = useLocale();
  // The initializer runs once per mount, so the editor keeps its entered values between renders.
  // Later changes of the engine, trade or language don't reach it.
  const [editor] = useState(() =>
    createLevelEditor({
      engine,
      order: { instrument: symbol, pipLocation: -2, contractSize: 1, side: Side.Buy, price, quantity },
      lang,
      displayPrecision: 2,
      existing: { takeProfit: { takeProfitField: 'PRICE' }, stopLoss: { stopLossField: 'PRICE' } },
    }),
  );
  const { modify } = useValidatedModification(
    {
      ...useOrderScreenProps(props),
      levels: { current: editor },
      onModify: () => undefined,
      orderId,
      selectedOrderType: OrderType.Market,
      selectedSide: Side.Buy,
      symbol,
      amount: quantity,
      price,
      displayPrecision: 2,
    },
    { allowsEmpty: true },
  );
  const typeLevel = (level: number) => editor.change('takeProfit', { price: String(level), enabled: true });
  // The right level has to be entered before `modify` is called, or the doubled one would still be
  // in the editor.
  const submit = useEffectEvent(() => {
    typeLevel(takeProfit);
    void modify();
  });
  // The delay runs once, from the mount. When it ends, the effect event uses the take profit and
  // `modify` of the latest render.
  useEffect(() => runAfter(2 * CONFIRMATION_DELAY_MS, () => submit()), []);
  // With a planned take profit of 150, this enters "300", and `submit` later replaces it with
  // "150".
  return usePressOnMount(() => {
    editor.setEnabled(true);
    typeLevel(2 * takeProfit);
  });
}

function ModifyGraphQLSpotLevels(props: Props<'levels'>) {
  const { instrument: symbol, quantity } = props.plan.trade;
  const ticket = useServerTicket(riskManagementSubscription);
  const [engine] = useState(() => createServerLevelEngine(ticket, ['PRICE', 'PROFIT']));
  // React runs the effects of a child first, so the delay in `ModifySpotLevels` has already
  // started when the variables are set. They are set again if the instrument or quantity changes.
  useEffect(
    () => ticket.updateVariables({ symbol, type: 'MARKET', side: 'BUY', quantity }),
    [ticket, symbol, quantity],
  );
  return <ModifySpotLevels {...props} engine={engine} />;
}

const withGraphQL =
  <Kind extends OrderPlan['kind']>(Screen: ComponentType<Props<Kind>>) =>
  (props: Props<Kind>) => (
    <GraphQLSessionGate fallback={null}>
      <Screen {...props} />
    </GraphQLSessionGate>
  );

const gatewaySpotScreens = {
  buy: GatewaySpotOrder,
  sell: GatewaySpotOrder,
  limit: GatewaySpotOrder,
  cancel: CancelOrder,
  levels: (props: Props<'levels'>) => <ModifySpotLevels {...props} engine={spotLevelEngine} />,
};
/**
 * The screens are wrapped once, when the module loads. Wrapping them during a render would create
 * a new component type each time, and React would remount the screen and restart its delays.
 */
const graphQLSpotScreens = {
  buy: withGraphQL(GraphQLSpotOrder),
  sell: withGraphQL(GraphQLSpotOrder),
  limit: withGraphQL(GraphQLSpotOrder),
  cancel: CancelOrder,
  levels: withGraphQL(ModifyGraphQLSpotLevels),
};

/** Returns the order screens for spot accounts. The orders are calculated on the device or by the service. */
export const getSpotOrderScreens = (usesGraphQL: boolean): Partial<Record<OrderPlan['kind'], unknown>> =>
  usesGraphQL ? graphQLSpotScreens : gatewaySpotScreens;
