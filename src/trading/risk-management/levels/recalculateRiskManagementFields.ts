import {
  DEFAULT_CURRENCY_DECIMALS,
  DEFAULT_PIPS_DECIMALS,
  OrderType,
  priceToPips,
  type Side,
  TradingInputType,
} from '~/design-system';
import { addDecimals, multiplyDecimals, roundToDecimals } from '../../data/calculations/decimal';
import { getOrderPriceValue, isSideBuy, shouldCalculateForOrderType } from '../../data/calculations/orderUtilities';
import { calculateAddPipsToPrice, calculateProfitLoss } from '../../data/calculations/pips';
import { getProfitConversionFactor } from '../../data/calculations/getProfitConversionFactor';
import { priceValidator, type ValidationResult } from '../../data/calculations/validators';
import { sideToTradeDirection } from '../../data/enumerations/trading';
import { type HomeConversion } from '../../data/prices/InstrumentPrice';
import { type LegName } from './RiskManagementState';

/** Profits are positive and losses negative. Pips are positive if the level is on the correct side of the price. */
export type RiskManagementCalculationInput = {
  /** Input that the user has edited. `segmentValue` is its value. */
  activeField?: TradingInputType;
  segmentValue?: number;
  segmentType: LegName;
  /** Undefined for an open trade. */
  orderType?: OrderType;
  /** Best bid and offer, or 0 if there is no price yet. */
  bid: number;
  offer: number;
  side: Side;
  /** Entry price of the order or trade. */
  price?: number;
  /** In lots. */
  volume: number;
  contractSize: number;
  pipLocation: number;
  homeConversion?: HomeConversion;
  /** Whether profits are already in the account currency. */
  isHomeCurrency?: boolean;
  balance?: number;
};

/** Values calculated from the edited input. Omits values that can't be calculated. */
export type RiskManagementCalculationResult = {
  calculatedPips?: number;
  calculatedPrice?: number;
  calculatedPercent?: number;
  calculatedHomeCurrency?: number;
  priceValidation?: ValidationResult;
};

type Order = RiskManagementCalculationInput;
type CalculationResult = RiskManagementCalculationResult;

const isTakeProfit = ({ segmentType }: Order) => segmentType === 'takeProfit';

/** Whether the level has to be above its reference price. */
const isLevelAbovePrice = (order: Order) => isTakeProfit(order) === isSideBuy(order.side);

/** Returns the prices from which distances are measured, or `undefined` if either is missing. */
function getReferencePrices({ orderType, price, bid, offer }: Order) {
  const fromBid = getOrderPriceValue(orderType, price, bid);
  const fromOffer = getOrderPriceValue(orderType, price, offer);
  return fromBid && fromOffer ? { fromBid, fromOffer } : undefined;
}

/** Returns the price from which profits are calculated. For a market order, this is the expected opening price. */
const getEffectivePrice = ({ orderType, price, side, bid, offer }: Order) =>
  getOrderPriceValue(orderType, price, isSideBuy(side) ? offer : bid);

function pipsFromPrice(order: Order, price: number): number | undefined {
  const references = getReferencePrices(order);
  if (!references) return undefined;
  const { fromBid, fromOffer } = references;
  return priceToPips(
    isLevelAbovePrice(order) ? addDecimals(price, -fromOffer) : addDecimals(fromBid, -price),
    order.pipLocation,
  );
}

function priceFromPips(order: Order, pips: number): number | undefined {
  const references = getReferencePrices(order);
  if (!references) return undefined;
  const base = isSideBuy(order.side) ? references.fromOffer : references.fromBid;
  return calculateAddPipsToPrice(base, order.pipLocation, isLevelAbovePrice(order) ? pips : -pips);
}

/** Returns the amount in the account currency per unit of quote currency. */
function getConversionFactor({ side, homeConversion, isHomeCurrency }: Order, isGain: boolean): number | undefined {
  return (
    getProfitConversionFactor(homeConversion, { isLong: isSideBuy(side), isGain }) ?? (isHomeCurrency ? 1 : undefined)
  );
}

function calculateProfitFromPriceDifference(order: Order, entry: number | undefined, exit: number) {
  const { side, volume, contractSize, pipLocation } = order;
  if (!entry || !volume) return undefined;
  const direction = sideToTradeDirection(side);
  const { profitLoss } = calculateProfitLoss(direction, exit, entry, volume, contractSize, pipLocation);
  const factor = getConversionFactor(order, profitLoss > 0);
  return factor && roundToDecimals(multiplyDecimals(profitLoss, factor), DEFAULT_CURRENCY_DECIMALS);
}

function calculatePipsAndPriceFromHomeCurrency(order: Order, amount: number): CalculationResult {
  const { side, volume, contractSize, pipLocation } = order;
  const factor = getConversionFactor(order, isTakeProfit(order));
  if (!factor || !(volume > 0) || !(contractSize > 0)) return {};

  const distance = amount / factor / multiplyDecimals(volume, contractSize);
  const pips = roundToDecimals(priceToPips(distance, pipLocation), DEFAULT_PIPS_DECIMALS);
  const base = getEffectivePrice(order);
  return {
    // Adding 0 converts -0 to 0.
    calculatedPips: (isTakeProfit(order) ? pips : -pips) + 0,
    calculatedPrice: base
      ? roundToDecimals(addDecimals(base, isSideBuy(side) ? distance : -distance), Math.abs(pipLocation) + 1)
      : undefined,
  };
}

/** Returns an amount as a percentage of the balance. */
export const calculateBalance = (amount: number | undefined, balance: number | undefined): number | undefined =>
  amount && balance && balance > 0 ? roundToDecimals((amount / balance) * 100, DEFAULT_CURRENCY_DECIMALS) : undefined;

/** Returns the balance, or undefined if amounts and percentages can't be converted to each other. */
const getBalanceForPercentage = ({ orderType, price, balance }: Order) =>
  (shouldCalculateForOrderType(orderType, price) && balance) || undefined;

const validate = (order: Order, price: number | undefined): ValidationResult | undefined =>
  price === undefined
    ? undefined
    : priceValidator({
        section: isTakeProfit(order) ? 'TAKE_PROFIT' : 'STOP_LOSS',
        type: order.orderType ?? OrderType.Market,
        price: order.price,
        fieldValue: price,
        side: order.side,
        bid: order.bid,
        offer: order.offer,
      });

const calculationsByInput: Record<TradingInputType, (order: Order, value: number) => CalculationResult> = {
  [TradingInputType.Price](order, price) {
    const amount = calculateProfitFromPriceDifference(order, getEffectivePrice(order), price);
    return {
      calculatedPips: pipsFromPrice(order, price),
      calculatedHomeCurrency: amount,
      calculatedPercent: calculateBalance(amount, order.balance),
      priceValidation: validate(order, price),
    };
  },
  [TradingInputType.Pips](order, pips) {
    const price = priceFromPips(order, pips);
    if (price === undefined) return {};
    const amount = calculateProfitFromPriceDifference(order, getEffectivePrice(order), price);
    return {
      calculatedPrice: price,
      calculatedHomeCurrency: amount,
      calculatedPercent: calculateBalance(amount, order.balance),
      priceValidation: validate(order, price),
    };
  },
  [TradingInputType.HomeCurrency](order, amount) {
    const balance = getBalanceForPercentage(order);
    const level = calculatePipsAndPriceFromHomeCurrency(order, amount);
    return {
      ...level,
      calculatedPercent: balance && (amount * 100) / balance,
      priceValidation: validate(order, level.calculatedPrice),
    };
  },
  [TradingInputType.Percent](order, percent) {
    const balance = getBalanceForPercentage(order);
    if (!balance) return {};
    const amount = multiplyDecimals(percent, balance, 0.01);
    const level = calculatePipsAndPriceFromHomeCurrency(order, amount);
    return { ...level, calculatedHomeCurrency: amount, priceValidation: validate(order, level.calculatedPrice) };
  },
};

/** Converts a take profit or stop loss from the entered unit to the other three. */
export function recalculateRiskManagementFields(order: Order): CalculationResult | undefined {
  const calculate = order.activeField && calculationsByInput[order.activeField];
  if (!calculate) return undefined;
  const { segmentValue } = order;
  return segmentValue === undefined || !Number.isFinite(segmentValue) ? {} : calculate(order, segmentValue);
}
