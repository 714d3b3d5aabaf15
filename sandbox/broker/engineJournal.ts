/*
 * Keeps a numbered log that follows one AccountBooks object. The constructor subscribes to the
 * books, and handleEvent then decides what to append for an event, if anything. Orders, deals and
 * balance changes take separate routes, but new entries are all created by add, which assigns the
 * ID. Two maps carry state between events: the levels last recorded for a trade, and the entry
 * that belongs to a transaction. Balances and quotes are read from the books while an event is
 * handled, so they show that moment.
 */
import { type AccountBooks } from './accountBooks';
import { getEngineInstrumentName } from './getEngineInstrumentName';
import { type EngineTransaction, TransactionReason, TransactionType } from './engineApi';
import { formatDecimal } from './money';
import {
  type BalanceChange,
  type Deal,
  type Order,
  type PortfolioEvent,
  type Trade,
  type TradeCloseType,
} from './records';

type Entry = EngineTransaction;
type LevelName = 'takeProfit' | 'stopLoss';

/**
 * With satisfies, an order type without a reason here is a compile error.
 */
const openReasons = {
  MARKET: TransactionReason.MarketOrder,
  LIMIT: TransactionReason.LimitOrder,
  STOP: TransactionReason.StopOrder,
} satisfies Record<Order['type'], string>;

const closeReasons = {
  MARKET_CLOSE: TransactionReason.MarketOrderTradeClose,
  TAKE_PROFIT: TransactionReason.TakeProfitOrder,
  STOP_LOSS: TransactionReason.StopLossOrder,
  STOP_OUT: TransactionReason.MarketOrderMarginClose,
} satisfies Record<TradeCloseType, string>;

const pendingOrders = {
  LIMIT: { taken: TransactionType.LimitOrder, refused: TransactionType.LimitOrderReject },
  STOP: { taken: TransactionType.StopOrder, refused: TransactionType.StopOrderReject },
};

const levelOrderTypes = {
  takeProfit: TransactionType.TakeProfitOrder,
  stopLoss: TransactionType.StopLossOrder,
} satisfies Record<LevelName, string>;

/**
 * Journal of a trading engine account, with numbered entries for fills, pending orders, take profits, stop losses,
 * payments and financing.
 */
export class EngineJournal {
  readonly entries: Entry[] = [];
  /** Take profits and stop losses of open trades, with the IDs of the journal entries that set them. */
  private readonly levels = new Map<string, Partial<Record<LevelName, { price: number; id: string }>>>();

  /** Journal entry IDs by transaction ID. */
  readonly entryIdsByTransactionId = new Map<string, string>();

  constructor(private readonly books: AccountBooks) {
    books.subscribe({ onEvent: (event) => this.handleEvent(event) });
  }

  /** Adds an entry with the next ID and the current time. */
  add(entry: Omit<Entry, 'id' | 'time'>): Entry {
    // IDs count up from 1, so the third entry gets "3". This holds only as long as nothing is
    // removed from entries.
    const id = String(this.entries.length + 1);
    const added = { id, time: this.time(), ...entry };
    this.entries.push(added);
    return added;
  }

  private handleEvent({ type, data }: PortfolioEvent) {
    switch (type) {
      // A changed order is logged like a new one, under the same orderID and without an entry that
      // cancels the earlier one.
      case 'OrderAdd':
      case 'OrderChange':
        this.addOrder(data, 'taken');
        break;
      case 'OrderDelete':
        this.addOrderEnd(data);
        break;
      case 'TradeChange':
        this.compareLevels(data.id, data);
        break;
      case 'TradeDelete':
        this.levels.delete(data.id);
        break;
      case 'TransactionAdd':
        // An orderId marks the data as a deal; anything else is a balance change. Several
        // financing transactions can share an entry ID, because addFinancing returns the combined
        // entry.
        this.entryIdsByTransactionId.set(data.id, ('orderId' in data ? this.addFill(data) : this.addBooking(data)).id);
        break;
    }
  }

  /** For market orders, only the fill is recorded. */
  private addOrder(order: Order, outcome: 'taken' | 'refused') {
    // This also narrows the type to LIMIT or STOP, the only keys of pendingOrders.
    if (order.type === 'MARKET') return;
    this.add({
      type: pendingOrders[order.type][outcome],
      reason: TransactionReason.ClientOrder,
      orderID: order.id,
      instrument: this.getInstrumentName(order),
      units: this.formatUnits(order),
      price: formatDecimal(order.price),
    });
  }

  private addOrderEnd(order: Order) {
    if (order.status === 'REJECTED') this.addOrder(order, 'refused');
    // A rejected order already has its entry by now. Any status other than these two adds nothing
    // more.
    if (order.status !== 'CANCELED' && order.status !== 'EXPIRED') return;
    const reason = order.status === 'CANCELED' ? TransactionReason.ClientRequest : undefined;
    this.add({
      type: TransactionType.OrderCancel,
      reason,
      orderID: order.id,
      instrument: this.getInstrumentName(order),
    });
  }

  private addFill(deal: Deal): Entry {
    const { pricing, history } = this.books;
    const { bid, offer } = pricing.quote(deal.instrument);
    // The newest match wins. Without a match, the reason for an opening deal falls back to that of
    // a market order.
    const order = history.findLast(({ id }) => id === deal.orderId);
    // For halfSpreadCost, the deal is valued with half the spread as its price: a bid of 1.08500
    // and an offer of 1.08516 give 0.00008.
    const entry = this.add({
      type: TransactionType.OrderFill,
      reason: deal.type === 'MARKET_OPEN' ? openReasons[order?.type ?? 'MARKET'] : closeReasons[deal.type],
      orderID: deal.orderId,
      tradeID: deal.tradeId,
      instrument: this.getInstrumentName(deal),
      units: this.formatUnits(deal),
      price: formatDecimal(deal.price),
      pl: formatDecimal(deal.profit),
      financing: '0',
      commission: formatDecimal(deal.commission),
      halfSpreadCost: formatDecimal(pricing.value({ ...deal, price: (offer - bid) / 2 })),
      accountBalance: this.balance(),
    });
    // Runs after the fill is added, so that the entries for the new trade's levels get higher IDs
    // than the fill.
    if (deal.type === 'MARKET_OPEN') this.compareLevels(deal.tradeId, deal);
    return entry;
  }

  private addBooking({ type, ref, accountBalanceChange }: BalanceChange): Entry {
    const amount = formatDecimal(accountBalanceChange);
    const accountBalance = this.balance();
    // Must come before the next check, which books every type but dividends as a transfer of
    // funds.
    if (type === 'FINANCING') return this.addFinancing(ref, accountBalanceChange);
    if (type !== 'DIVIDEND') return this.add({ type: TransactionType.TransferFunds, amount, accountBalance });
    // For a dividend, ref is looked up as an instrument ID. If it isn't found, the entry is added
    // without an instrument.
    const share = this.books.pricing.find(ref);
    const instrument = share && getEngineInstrumentName(share);
    return this.add({
      type: TransactionType.DividendAdjustment,
      instrument,
      dividendAdjustment: amount,
      accountBalance,
    });
  }

  /** Combines all financing charges for the same night into one entry, because each trade is charged separately. */
  private addFinancing(tradeID: string, amount: number): Entry {
    const last = this.entries.at(-1);
    // Only the very last entry can be joined, and only if its timestamp is equal. Any entry in
    // between starts a new one.
    const isSameNight = last?.type === TransactionType.DailyFinancing && last.time === this.time();
    const night = isSameNight ? last : this.add({ type: TransactionType.DailyFinancing, positionFinancings: [] });
    // The entry is already in the journal and is changed in place. Charges of -1.2 and -0.35 add
    // up to -1.55.
    night.financing = this.addAmounts(night.financing, amount);
    night.accountBalance = this.balance();

    const trade = this.books.trades.find(({ id }) => id === tradeID);
    // The total and the balance are updated by now, so a charge whose trade is no longer found
    // still counts for the night, but in no position.
    if (!trade) return night;
    const instrument = this.getInstrumentName(trade);
    let position = night.positionFinancings!.find((other) => other.instrument === instrument);
    if (!position) {
      position = { instrument, financing: '0', openTradeFinancings: [] };
      night.positionFinancings!.push(position);
    }
    position.financing = this.addAmounts(position.financing, amount);
    position.openTradeFinancings!.push({ tradeID, financing: formatDecimal(amount) });
    return night;
  }

  /**
   * Logs how a trade's levels differ from those last recorded, then stores the new ones. Moving a
   * take profit from 1.10 to 1.12 adds an entry with a new ID and no cancellation. Removing it
   * adds an OrderCancel that refers to the entry that set it.
   */
  private compareLevels(tradeID: string, trade: Pick<Trade, 'instrument' | LevelName>) {
    const storedLevels = this.levels.get(tradeID) ?? {};
    this.levels.set(tradeID, storedLevels);
    const instrument = this.getInstrumentName(trade);
    for (const level of ['takeProfit', 'stopLoss'] as const) {
      const [before, price] = [storedLevels[level], trade[level]];
      // Also skips a level that is missing on both sides, so before must exist if price is
      // undefined below.
      if (before?.price === price) continue;
      if (price === undefined) {
        this.add({ type: TransactionType.OrderCancel, orderID: before!.id, instrument });
        delete storedLevels[level];
      } else {
        const { id } = this.add({ type: levelOrderTypes[level], tradeID, instrument, price: formatDecimal(price) });
        storedLevels[level] = { price, id };
      }
    }
  }

  private time = () => new Date(this.books.broker.now()).toISOString();

  private balance = () => formatDecimal(this.books.balance);

  /**
   * Sums are kept as strings in the entries, and a missing sum counts as 0, as with the first
   * charge of a night.
   */
  private addAmounts = (sum = '0', amount = 0) => formatDecimal(this.books.pricing.money(Number(sum) + amount));

  private getInstrumentName = ({ instrument }: Pick<Order, 'instrument'>) =>
    getEngineInstrumentName(this.books.pricing.instrument(instrument));

  /**
   * Short quantities become negative: 0.4 lots with a contract size of 100,000 are 40,000 units
   * when long and -40,000 when short.
   */
  private formatUnits({ instrument, direction, quantity }: Pick<Order, 'instrument' | 'direction' | 'quantity'>) {
    const units = quantity * this.books.pricing.instrument(instrument).contractSize;
    return formatDecimal(direction === 'LONG' ? units : -units);
  }
}
