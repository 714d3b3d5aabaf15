/*
 * Turns messages from the portfolio stream into a reload of the cached portfolio queries and, for
 * some of them, a toast. `handlePortfolioUpdates` schedules the reload first, then lets
 * `getPortfolioToast` choose the text and target list, drops events that are too old, and looks up
 * the instrument to format its name and price. Reloads share the module's set of waiting caches,
 * so calls to `invalidatePortfolio` from elsewhere are combined with those from the stream.
 */
import { type QueryClient } from '@tanstack/react-query';
import {
  DEFAULT_INSTRUMENT_PRECISION,
  type LocaleRecord,
  type MessageKey,
  OrderStatus,
  OrderType,
} from '~/design-system';
import { getServerTime, runAfter } from '~/platform/clock';
import { type TradeDirection } from '../enumerations/trading';
import { MarginPortfolioTabs, type SpotList } from '../enumerations/portfolioTabs';
import { getVolumeMessageKeys } from '../formatting/getVolumeMessageKeys';
import { type InstrumentsService } from '../instruments/InstrumentsService';
import { refetchPortfolioQueries } from '../queryCache/refetchPortfolioQueries';
import { type StreamMessage } from '../streams/StreamEvents';

/** Portfolio stream data for an order, trade or transaction. */
export type PortfolioEventData = {
  instrument?: string | null;
  executionTime?: number | null;
  /**
   * Holds an order type such as `OrderType.Limit` in order events, but `MARKET_OPEN` or
   * `MARKET_CLOSE` in transaction events.
   */
  type?: string;
  status?: OrderStatus;
  direction?: TradeDirection;
  quantity?: number | null;
  price?: number | null;
};

export type ShowPortfolioToast = (
  message: string,
  options: { severity: 'Success' | 'Error'; onPress?: () => void },
) => void;

export type PortfolioUpdateContext = {
  showToast: ShowPortfolioToast;
  lang: LocaleRecord['lang'];
  num: LocaleRecord['num'];
  isSpot: boolean;
  navigation: { navigate: (route: 'Portfolio', parameters: { selectedIndex: number } | { screen: SpotList }) => void };
  cache: QueryClient;
  instruments?: InstrumentsService;
};

/**
 * Maximum age of events shown in a toast, in milliseconds. After reconnecting, the stream may also send older events.
 */
const DISPLAY_WINDOW_MS = 180_000;

/**
 * An event without a time counts as recent. At a server time of 1,000,000, an event from 820,000
 * is exactly 180,000 ms old and still shown, while one from 819,999 is not.
 */
export const isToastWithinDisplayWindow = (executionTime?: number | null): boolean =>
  !executionTime || getServerTime() - executionTime <= DISPLAY_WINDOW_MS;

/** Delay before a reload, in milliseconds. Combines the events from a single fill into one reload. */
const INVALIDATION_DELAY_MS = 50;
/**
 * Caches with a scheduled reload. Each client has its own entry, so a reload of one doesn't
 * suppress that of another.
 */
const cachesToInvalidate = new WeakSet<QueryClient>();

export function invalidatePortfolio(cache: QueryClient) {
  // Later calls don't extend the delay: calls after 0, 20 and 49 ms lead to one reload after 50
  // ms.
  if (cachesToInvalidate.has(cache)) return;
  cachesToInvalidate.add(cache);
  runAfter(INVALIDATION_DELAY_MS, () => {
    // Must happen when the timer runs. If the entry stayed, later events would never reload this
    // cache again.
    cachesToInvalidate.delete(cache);
    void refetchPortfolioQueries(cache);
  });
}

/** Toast for a portfolio event, and the list that opens when it is pressed. */
type PortfolioToast = {
  messageKey: MessageKey;
  severity: 'Success' | 'Error';
  tab?: SpotList;
  isFill?: boolean;
};

/**
 * Returns undefined for events that get no toast. A filled order also arrives as `OrderDelete`,
 * but only its transaction is announced, so one fill doesn't show two toasts.
 */
function getPortfolioToast({ type, data }: StreamMessage<PortfolioEventData>): PortfolioToast | undefined {
  const isPending = data.type === OrderType.Limit || data.type === OrderType.Stop;
  const isOrder = isPending || data.type === OrderType.Market;
  if (type === 'OrderAdd' && isOrder) {
    return { messageKey: 'order_placed', severity: 'Success', tab: isPending ? 'PendingOrders' : undefined };
  }
  if (type === 'TransactionAdd' && data.type === 'MARKET_OPEN') {
    return { messageKey: 'order_executed', severity: 'Success', tab: 'OpenTrades', isFill: true };
  }
  if (type === 'TransactionAdd' && data.type === 'MARKET_CLOSE') {
    return { messageKey: 'order_executed', severity: 'Success', tab: 'OrdersHistory', isFill: true };
  }
  if (type === 'OrderDelete' && isOrder && data.status === OrderStatus.CANCELED) {
    return { messageKey: 'order_canceled', severity: 'Error', tab: 'OrdersHistory' };
  }
  if (type === 'OrderDelete' && isOrder && data.status === OrderStatus.REJECTED) {
    return { messageKey: 'order_rejected', severity: 'Error', tab: 'OrdersHistory' };
  }
  return undefined;
}

/**
 * A missing service or a failed request gives undefined, so the toast still appears with the raw
 * instrument ID.
 */
async function findInstrument(service: InstrumentsService | undefined, id: string) {
  try {
    return (await service?.getInstruments([id]))?.[0];
  } catch {
    return undefined;
  }
}

/**
 * Reloads the portfolio after an event. Also shows a toast if an order was recently placed, filled, cancelled or
 * rejected.
 */
export async function handlePortfolioUpdates(
  message: StreamMessage<PortfolioEventData>,
  context: PortfolioUpdateContext,
) {
  const { showToast, lang, num, isSpot, navigation, cache, instruments } = context;
  // Comes before the checks below, so that events without a toast and old events also reload the
  // lists.
  invalidatePortfolio(cache);

  const { data } = message;
  const toast = getPortfolioToast(message);
  if (!toast || !isToastWithinDisplayWindow(data.executionTime)) return;

  const { direction, type } = data;
  const instrument = data.instrument ?? '';
  // Looked up only after the checks, so that events without a toast cause no request.
  const details = await findInstrument(instruments, instrument);
  const name = details?.name ?? instrument;
  const quantity = data.quantity ?? 0;
  const price = num(data.price ?? 0, details?.displayPrecision || DEFAULT_INSTRUMENT_PRECISION);
  const unit = getVolumeMessageKeys(instrument).amount;

  const side = lang(direction === 'LONG' ? 'buy' : 'sell');
  const size = isSpot ? `${num(quantity)} ${name}` : `${name} ${lang(unit, { count: quantity, amount: quantity })}`;
  const text = lang(toast.messageKey);
  const pendingType = type === OrderType.Limit ? 'limit' : type === OrderType.Stop ? 'stop' : undefined;
  const parts = toast.isFill
    ? [side, size, '-', text, '@', price]
    : pendingType
      ? [side, lang(pendingType), size, `@${price}`, '-', text]
      : [side, size, '-', text];

  const { tab, severity } = toast;
  // Stays undefined without a tab, as for a placed market order. Spot accounts open the list by
  // screen name, margin accounts by tab index.
  const onPress =
    tab &&
    (() =>
      navigation.navigate(
        'Portfolio',
        isSpot ? { screen: tab } : { selectedIndex: MarginPortfolioTabs[tab].tabIndex },
      ));
  showToast(parts.join(' '), { severity, onPress });
}
