import { ApiError } from '../world/apiError';
import { type Instrument } from './instruments';
import { type Market } from './market';
import { roundMoney } from './money';
import { type Direction, type Order, type Trade } from './records';
import { calculateHomeCurrencyValue, calculateProfit, getClosingPrice, getOppositeDirection } from './tradingRules';

export type DealTerms = Pick<Order, 'instrument' | 'direction' | 'quantity' | 'price'>;

export type AccountPricing = ReturnType<typeof createAccountPricing>;

/** Creates an account's pricing functions, which use current prices and convert amounts to the account currency. */
export function createAccountPricing(
  instruments: Instrument[],
  currency: string,
  broker: { market: Market; now(): number },
  isOffered: (instrument: Instrument) => boolean = () => true,
) {
  const { market } = broker;
  const byId = new Map(instruments.map((one) => [one.id, one]));

  const instrument = (id: string) => {
    const found = byId.get(id);
    if (!found) throw new ApiError('INVALID_REQUEST');
    return found;
  };
  const money = (amount: number) => roundMoney(amount, currency);
  const quote = (id: string) => market.quote(id, broker.now());
  const conversion = (id: string) => market.conversion(id, currency);
  const exactValue = ({ instrument: id, direction, quantity, price }: DealTerms) =>
    calculateHomeCurrencyValue(instrument(id), direction, quantity, price, conversion(id));
  const percentOfValue = (deal: DealTerms, percent: number) => money((exactValue(deal) * percent) / 100);

  /** Returns the deal that would close the trade at the best price. */
  const closing = ({
    instrument: id,
    direction,
    quantity,
  }: Pick<Trade, 'instrument' | 'direction' | 'quantity'>): DealTerms => ({
    instrument: id,
    direction: getOppositeDirection(direction),
    quantity,
    price: getClosingPrice(direction, quote(id)),
  });

  return {
    /**
     * Returns undefined for an instrument that the account can't trade, even if the account still has an open trade in
     * it.
     */
    find: (id: string) => {
      const found = byId.get(id);
      return found && isOffered(found) ? found : undefined;
    },
    has: (id: string) => byId.has(id),
    instrument,
    money,
    quote,
    conversion,
    getClosingDeal: closing,
    exactValue,
    percentOfValue,
    isOpen: (id: string) => market.isOpen(id, broker.now()),
    /** Returns the order book levels that an order in this direction can match, best price first. */
    getOrderBook: (id: string, direction: Direction) =>
      market.levels(id, direction === 'LONG' ? 'offers' : 'bids', quote(id)),
    value: (deal: DealTerms) => money(exactValue(deal)),
    margin: (deal: DealTerms) => percentOfValue(deal, instrument(deal.instrument).marginInitialSell),
    commission: (deal: DealTerms) => percentOfValue(deal, instrument(deal.instrument).commission),
    profit: (trade: Trade, price = getClosingPrice(trade.direction, quote(trade.instrument))) =>
      calculateProfit(instrument(trade.instrument), trade, price, conversion(trade.instrument), currency),
  };
}
