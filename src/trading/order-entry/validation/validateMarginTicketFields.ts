import { type OrderType, type Side } from '~/design-system';
import { addDecimals, multiplyDecimals, roundToDecimals } from '../../data/calculations/decimal';
import { isMarketOrder, isSideBuy } from '../../data/calculations/orderUtilities';
import { balanceFieldValidator, positiveValueValidator, priceValidator } from '../../data/calculations/validators';
import { type TicketLevelFields } from '../../data/graphql/Ticket';

type OptionalNumber = number | null | undefined;

/** Take profit and stop loss in all units, and the trade value. */
export type TicketLevels = TicketLevelFields & { tradeValue: number };

type Market = {
  type: OrderType;
  side: Side;
  bid: number;
  offer: number;
  /** Entry price of a pending order. */
  price?: OptionalNumber;
};

export type MarginTicket = Market & {
  numberOfUnits: number;
  /** Units of the quote currency per unit of the account currency. */
  conversionRate: number;
  takeProfitPrice?: OptionalNumber;
  stopLossPrice?: OptionalNumber;
  /** Set if the take profit was entered as a distance. */
  takeProfitPips?: OptionalNumber;
  stopLossPips?: OptionalNumber;
  /** Price difference per pip. */
  pipsMultiplier: number;
  accountBalance?: number;
};

/**
 * Returns the price from which take profit and stop loss distances are measured. This is the price at which a trade
 * would close now, or a pending order's entry price.
 */
export const getReferencePrice = ({ type, side, bid, offer, price }: Market): number =>
  isMarketOrder(type) || !price ? (isSideBuy(side) ? bid : offer) : price;

/**
 * Calculates and validates a ticket's take profit and stop loss on the device. The result has the same format as the
 * service's response.
 */
export function validateMarginTicketFields(ticket: MarginTicket): TicketLevels {
  const { type, side, bid, offer, numberOfUnits, conversionRate, pipsMultiplier, accountBalance = 0 } = ticket;
  const reference = getReferencePrice(ticket);

  const validateLeg = (section: 'TAKE_PROFIT' | 'STOP_LOSS', price: OptionalNumber, enteredPips: OptionalNumber) => {
    const isAbove = isSideBuy(side) === (section === 'TAKE_PROFIT');
    const gain = price ? (isAbove ? addDecimals(price, -reference) : addDecimals(reference, -price)) : 0;
    const distance = enteredPips == null ? Math.abs(gain) : multiplyDecimals(enteredPips, pipsMultiplier);
    const profit = distance > 0 ? roundToDecimals(multiplyDecimals(distance, numberOfUnits) / conversionRate, 2) : null;
    const percent = profit !== null && accountBalance > 0 ? roundToDecimals((profit / accountBalance) * 100, 2) : null;
    return {
      pips: { value: price ? roundToDecimals(gain / pipsMultiplier, 1) : null },
      price: {
        value: price ?? null,
        ...priceValidator({ section, type, side, bid, offer, fieldValue: price, price: reference }),
      },
      profit: { value: profit, ...positiveValueValidator({ value: profit as number }) },
      balance: { value: percent, ...balanceFieldValidator(percent ?? 0) },
    };
  };
  const takeProfit = validateLeg('TAKE_PROFIT', ticket.takeProfitPrice, ticket.takeProfitPips);
  const stopLoss = validateLeg('STOP_LOSS', ticket.stopLossPrice, ticket.stopLossPips);
  return {
    tradeValue: multiplyDecimals(reference, numberOfUnits) / conversionRate,
    takeProfitPipsField: takeProfit.pips,
    takeProfitPriceField: takeProfit.price,
    takeProfitProfitField: takeProfit.profit,
    takeProfitBalanceField: takeProfit.balance,
    stopLossPipsField: stopLoss.pips,
    stopLossPriceField: stopLoss.price,
    stopLossProfitField: stopLoss.profit,
    stopLossBalanceField: stopLoss.balance,
  };
}
