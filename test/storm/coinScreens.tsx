/*
 * Carries out plans about coins with the spot ticket's own hooks, in two variants: the figures
 * come from the instrument on the device, or from the service through a ticket. An order component
 * keeps what is typed and hands it with a `settle` function to `Press`, which waits for the
 * settled amount before it opens the confirmation. Level plans share `Levels` and differ in the
 * engine they give it. Double the meant value is entered first and corrected after twice
 * `READING_MS`, so an order built from stale figures carries a quantity or level that differs from
 * the plan.
 */
import { type ComponentType, useEffect, useEffectEvent, useState } from 'react';
import { OrderType, Side, useLocale } from '~/design-system';
import { after } from '~/platform/clock';
import { GraphQLReader } from '~/trading/data/graphql/GraphQLProvider';
import { useServerTicket } from '~/trading/data/graphql/useServerTicket';
import { type InstrumentDetails } from '~/trading/data/instruments/InstrumentDetails';
import { useCreateOrder } from '~/trading/order-actions/actions/useCreateOrder';
import { useModification } from '~/trading/order-entry/modify-screen/useModification';
import { WithInstrument } from '~/trading/order-entry/ticket/WithInstrument';
import { createLevelEditor } from '~/trading/risk-management/levels/createLevelEditor';
import { type LevelEngine } from '~/trading/risk-management/levels/LevelEngine';
import { serverLevels } from '~/trading/risk-management/levels/serverLevels';
import { riskManagementSubscription } from '~/trading/spot/levels/LegacyModifyRiskManagement';
import { spotLevels } from '~/trading/spot/levels/spotLevels';
import { useServerSpotOrder } from '~/trading/spot/order-screen/useServerSpotOrder';
import { type Settle, useSettledPress } from '~/trading/spot/order-screen/useSettledPress';
import { type SpotInput, useSpotOrder } from '~/trading/spot/order-screen/useSpotOrder';
import { ticketSubscription } from '~/trading/spot/ticket/spotDocuments';
import { Cancellation, type Hearing, type Plan, type PlanOf, usePress, useScreen } from './screen';
import { READING_MS } from './weather';

type Props<Kind extends Plan['kind']> = Hearing & { plan: PlanOf<Kind> };
type OrderProps = Props<'buy' | 'sell' | 'limit'>;

/**
 * A sale takes the coin of the trade it sells; the other two kinds, both purchases, use one fixed
 * pair.
 */
const coinOf = (plan: OrderProps['plan']) => (plan.kind === 'sell' ? plan.trade.instrument : 'SOLUSD');

/** What the ticket holds: first twice the coins, and in the last moment those that are meant. */
function useTyped(plan: OrderProps['plan']): SpotInput {
  // For a plan of 1.5 coins this starts at 3 and drops to 1.5. The quantity mustn't be 0: double
  // and single would be equal, and `Press` would act at mount.
  const [coins, setCoins] = useState(2 * plan.quantity);
  // Another plan object starts the wait anew but leaves `coins` as they are until it ends.
  useEffect(() => after(2 * READING_MS, () => setCoins(plan.quantity)), [plan]);
  return {
    coins,
    source: 'UNIT',
    side: plan.kind === 'sell' ? Side.Sell : Side.Buy,
    orderType: plan.kind === 'limit' ? OrderType.Limit : OrderType.Market,
    price: plan.kind === 'limit' ? plan.price : undefined,
  };
}

/** Presses the ticket's button as soon as the last key is down. */
function Press({ typed, settle, ...props }: OrderProps & { typed: SpotInput; settle: Settle }) {
  const { plan } = props;
  const screen = useScreen(props);
  const { check } = useSettledPress({ ...screen, settle });
  const order = { ticket: plan, symbol: coinOf(plan), displayPrecision: 2, fillType: 'IOC' } as const;
  const { displayConfirmationModal } = useCreateOrder({ ...screen, ...order });
  // An effect event, so the press uses `check` and `typed` of the render in which the last key
  // went down. Side, type and price still come from that render after the wait; the amount is the
  // settled one, not the typed one.
  const press = useEffectEvent(async () => {
    const settled = await check();
    // Without a settled amount no confirmation opens, and the press isn't repeated, because
    // `isDone` stays true.
    if (!settled) return;
    const { side: selectedSide, orderType: selectedOrderType, price } = typed;
    const { coins: amount, estimates } = settled;
    displayConfirmationModal({ selectedSide, selectedOrderType, price, amount, estimates });
  });
  // The exact comparison holds because the last key sets `coins` to this very number, with no
  // arithmetic between. The effect depends on the flag alone, so figures that arrive afterwards
  // don't press a second time.
  const isDone = typed.coins === plan.quantity;
  useEffect(() => {
    if (isDone) void press();
  }, [isDone]);
  return null;
}

/**
 * The typing clock lives in `KnownOrder` and starts when `WithInstrument` first renders its child,
 * so waiting for the instrument takes nothing off the time for typing.
 */
const GatewayOrder = (props: OrderProps) => (
  <WithInstrument
    symbol={coinOf(props.plan)}
    name={props.plan.name}
    onNavigationGoBack={nothing}
    onDisplayInstrumentInfoModal={nothing}
  >
    {(instrument) => <KnownOrder {...props} instrument={instrument} />}
  </WithInstrument>
);
const nothing = () => undefined;

function KnownOrder({ instrument, ...props }: OrderProps & { instrument: InstrumentDetails }) {
  const { plan } = props;
  const typed = useTyped(plan);
  // Worked out anew on each render, so `settle` answers with the figures of the render it belongs
  // to. Only a sale has a holding to draw on; the others pass 0.
  const figures = useSpotOrder(typed, instrument, { quantity: plan.kind === 'sell' ? plan.trade.quantity : 0 });
  return <Press {...props} typed={typed} settle={async () => figures} />;
}

/**
 * Takes the same path as `KnownOrder`, except that the amount in `Press` depends on what the
 * service's ticket makes of the typed input.
 */
function ServiceOrder(props: OrderProps) {
  const typed = useTyped(props.plan);
  const ticket = useServerTicket(ticketSubscription);
  const { settle } = useServerSpotOrder(ticket, coinOf(props.plan), typed);
  return <Press {...props} typed={typed} settle={settle} />;
}

/** The levels of a holding: first another one is typed, and in the last moment the one that is meant. */
function Levels({ engine, ...props }: Props<'levels'> & { engine: LevelEngine }) {
  const { trade, takeProfit } = props.plan;
  const { id: orderId, instrument: symbol, price, quantity } = trade;
  const { lang } = useLocale();
  // Keeps the engine of the first render; a later `engine` prop wouldn't reach the editor.
  const [editor] = useState(() =>
    createLevelEditor({
      engine,
      order: { instrument: symbol, pipLocation: -2, contractSize: 1, side: Side.Buy, price, quantity },
      lang,
      displayPrecision: 2,
      existing: { takeProfit: { takeProfitField: 'PRICE' }, stopLoss: { stopLossField: 'PRICE' } },
    }),
  );
  const { modify } = useModification(
    {
      ...useScreen(props),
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
  const type = (level: number) => editor.change('takeProfit', { price: String(level), enabled: true });
  // Typing and `modify` follow each other without a render between, so `modify` has to find the
  // new level in the editor itself, which it gets through `levels`. For a level of 200 the editor
  // holds 400 until then.
  const press = useEffectEvent(() => {
    type(takeProfit);
    void modify();
  });
  // Counted from mount, not from the press. `usePress` has to call back within that time, for its
  // callback expands the editor and types the level that is replaced here.
  useEffect(() => after(2 * READING_MS, () => press()), []);
  return usePress(() => {
    editor.expand(true);
    type(2 * takeProfit);
  });
}

function ServiceLevels(props: Props<'levels'>) {
  const { instrument: symbol, quantity } = props.plan.trade;
  const ticket = useServerTicket(riskManagementSubscription);
  // Kept in state to match the editor in `Levels`, which goes on with its first engine.
  const [engine] = useState(() => serverLevels(ticket, ['PRICE', 'PROFIT']));
  // The ticket is asked about a market purchase of the holding's size, and again when the coin or
  // the quantity changes.
  useEffect(() => ticket.ask({ symbol, type: 'MARKET', side: 'BUY', quantity }), [ticket, symbol, quantity]);
  return <Levels {...props} engine={engine} />;
}

/**
 * Has to be called outside of rendering, as it is below: each call makes a new component type, and
 * with a new type React would remount the screen and lose what was typed.
 */
const byService =
  <Kind extends Plan['kind']>(Screen: ComponentType<Props<Kind>>) =>
  (props: Props<Kind>) => (
    <GraphQLReader fallback={null}>
      <Screen {...props} />
    </GraphQLReader>
  );

/**
 * Neither table has `reduce` or `distance`, so `Account` renders nothing for a coin plan of these
 * kinds.
 */
const gatewayScreens = {
  buy: GatewayOrder,
  sell: GatewayOrder,
  limit: GatewayOrder,
  cancel: Cancellation,
  levels: (props: Props<'levels'>) => <Levels {...props} engine={spotLevels} />,
};
const serviceScreens = {
  buy: byService(ServiceOrder),
  sell: byService(ServiceOrder),
  limit: byService(ServiceOrder),
  cancel: Cancellation,
  levels: byService(ServiceLevels),
};

/** Where a customer with coins carries out his plans; either the device or the service works them out. */
export const coinScreens = (isByService: boolean): Partial<Record<Plan['kind'], unknown>> =>
  isByService ? serviceScreens : gatewayScreens;
