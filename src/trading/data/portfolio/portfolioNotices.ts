/*
 * Turns messages from the portfolio stream into short notices and has the cached portfolio read
 * again. The reading is scheduled first, whatever the message says, and only then does the handler
 * decide whether there is something to tell. Unmatched and old events end there; for the others
 * the instrument is looked up, the words are joined and the notice is posted with a press action.
 * Callers share one set of waiting caches, so that a burst of events leads to a single reading of
 * a cache.
 */
import { type QueryClient } from '@tanstack/react-query';
import { DEFAULT_INSTRUMENT_PRECISION, type LocaleRecord, OrderStatus, OrderType, type TextKey } from '~/design-system';
import { after, serverNow } from '~/platform/clock';
import { type TradeDirection } from '../enumerations/trading';
import { MarginPortfolioTabs, type SpotList } from '../enumerations/portfolioTabs';
import { volumeTexts } from '../formatting/volumeTexts';
import { type InstrumentsService } from '../instruments/InstrumentsService';
import { readPortfolioAgain } from '../queryCache/readPortfolioAgain';
import { type StreamMessage } from '../streams/StreamEvents';

/** What the portfolio stream tells of an order, trade or transaction. */
export type PortfolioEventData = {
  instrument?: string | null;
  executionTime?: number | null;
  type?: string;
  status?: OrderStatus;
  direction?: TradeDirection;
  quantity?: number | null;
  price?: number | null;
};

/** Shows a short notice at the foot of the screen. */
export type PostNotice = (message: string, options: { severity: 'Success' | 'Error'; onPress?: () => void }) => void;

export type NoticeContext = {
  post: PostNotice;
  lang: LocaleRecord['lang'];
  num: LocaleRecord['num'];
  isSpot: boolean;
  navigation: { navigate: (route: 'Portfolio', parameters: { selectedIndex: number } | { screen: SpotList }) => void };
  cache: QueryClient;
  instruments?: InstrumentsService;
};

/** A stream that catches up tells old events, too; nobody needs a notice of those. */
const DISPLAY_WINDOW_MS = 180_000;

/**
 * An event without a time, or with time 0, counts as recent. An age of exactly 180,000 ms still
 * passes, and so does a time ahead of the server clock, because the difference is negative.
 */
export const isToastWithinDisplayWindow = (executionTime?: number | null): boolean =>
  !executionTime || serverNow() - executionTime <= DISPLAY_WINDOW_MS;

/** One fill comes as several events; their lists are read once. */
const BURST_MS = 50;
/**
 * Caches whose reading is scheduled but hasn't started. They are held weakly, so that an entry
 * doesn't keep a discarded cache in memory.
 */
const waiting = new WeakSet<QueryClient>();

export function invalidatePortfolio(cache: QueryClient) {
  if (waiting.has(cache)) return;
  waiting.add(cache);
  after(BURST_MS, () => {
    // Cleared before the reading starts, so that an event arriving during it schedules another
    // one. The delay isn't extended by later events: those at 0, 20 and 40 ms share the reading at
    // 50 ms, and one at 70 ms starts a new wait.
    waiting.delete(cache);
    void readPortfolioAgain(cache);
  });
}

/** What happened, as the end of a notice, and where a press on it leads. */
type Notice = {
  text: TextKey;
  severity: 'Success' | 'Error';
  tab?: SpotList;
  isFill?: boolean;
};

/**
 * Trade events and other messages that match no case give undefined: they cause a reading, but no
 * notice.
 */
function noticeOf({ type, data }: StreamMessage<PortfolioEventData>): Notice | undefined {
  const isPending = data.type === OrderType.Limit || data.type === OrderType.Stop;
  const isOrder = isPending || data.type === OrderType.Market;
  if (type === 'OrderAdd' && isOrder) {
    return { text: 'order_placed', severity: 'Success', tab: isPending ? 'PendingOrders' : undefined };
  }
  if (type === 'TransactionAdd' && data.type === 'MARKET_OPEN') {
    return { text: 'order_executed', severity: 'Success', tab: 'OpenTrades', isFill: true };
  }
  if (type === 'TransactionAdd' && data.type === 'MARKET_CLOSE') {
    return { text: 'order_executed', severity: 'Success', tab: 'OrdersHistory', isFill: true };
  }
  if (type === 'OrderDelete' && isOrder && data.status === OrderStatus.CANCELED) {
    return { text: 'order_canceled', severity: 'Error', tab: 'OrdersHistory' };
  }
  if (type === 'OrderDelete' && isOrder && data.status === OrderStatus.REJECTED) {
    return { text: 'order_rejected', severity: 'Error', tab: 'OrdersHistory' };
  }
  return undefined;
}

/**
 * A failed lookup must not cost the user the notice, which then shows the instrument ID and the
 * default precision.
 */
async function findInstrument(service: InstrumentsService | undefined, id: string) {
  try {
    return (await service?.getInstruments([id]))?.[0];
  } catch {
    return undefined;
  }
}

/** Has the portfolio read again after an event, and tells the user of those that he waits for. */
export async function handlePortfolioUpdates(message: StreamMessage<PortfolioEventData>, context: NoticeContext) {
  const { post, lang, num, isSpot, navigation, cache, instruments } = context;
  invalidatePortfolio(cache);

  const { data } = message;
  const notice = noticeOf(message);
  if (!notice || !isToastWithinDisplayWindow(data.executionTime)) return;

  const { direction, type } = data;
  const instrument = data.instrument ?? '';
  const details = await findInstrument(instruments, instrument);
  const name = details?.name ?? instrument;
  const quantity = data.quantity ?? 0;
  const price = num(data.price ?? 0, details?.displayPrecision || DEFAULT_INSTRUMENT_PRECISION);
  const unit = volumeTexts(instrument).amount;

  const side = lang(direction === 'LONG' ? 'buy' : 'sell');
  const size = isSpot ? `${num(quantity)} ${name}` : `${name} ${lang(unit, { count: quantity, amount: quantity })}`;
  const text = lang(notice.text);
  const kind = type === OrderType.Limit ? 'limit' : type === OrderType.Stop ? 'stop' : undefined;
  // A fill ends with its price, while a limit or stop order has its price right after the size,
  // before the dash. Other orders, such as market orders, are worded without a price.
  const words = notice.isFill
    ? [side, size, '-', text, '@', price]
    : kind
      ? [side, lang(kind), size, `@${price}`, '-', text]
      : [side, size, '-', text];

  const { tab, severity } = notice;
  // Stays undefined without a tab, as for a placed market order. Spot accounts navigate by screen
  // name, margin accounts by tab index.
  const onPress =
    tab &&
    (() =>
      navigation.navigate(
        'Portfolio',
        isSpot ? { screen: tab } : { selectedIndex: MarginPortfolioTabs[tab].tabIndex },
      ));
  post(words.join(' '), { severity, onPress });
}
