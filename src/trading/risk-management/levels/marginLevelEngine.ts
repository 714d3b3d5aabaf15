import { DEBOUNCE_MS, type RiskManagementField } from '../../data/enumerations/trading';
import { type Levels } from '../../data/orders/buildOrderRequest';
import { getBestAsk, getBestBid } from '../../data/prices/bestPrices';
import { priceStore$ } from '../../data/prices/priceStore';
import { inputTypeByField } from './fields';
import { type EnteredLevel, type LevelCalculation, type LevelEngine, type LevelOrderInput } from './LevelEngine';
import { recalculateRiskManagementFields } from './recalculateRiskManagementFields';
import { type LegName } from './RiskManagementState';

const fields: RiskManagementField[] = ['PIPS', 'PRICE', 'PROFIT', 'BALANCE'];

function getMarketPrices(instrument: string) {
  const price = priceStore$.get(instrument);
  return {
    bid: getBestBid(price) ?? 0,
    offer: getBestAsk(price) ?? 0,
    homeConversion: price?.homeConversion,
  };
}
type Market = ReturnType<typeof getMarketPrices>;

function calculateLevel(
  order: LevelOrderInput,
  leg: LegName,
  { field, value }: EnteredLevel,
  market: Market,
): LevelCalculation {
  const { quantity, profitCurrency, currency } = order;
  const result = recalculateRiskManagementFields({
    ...order,
    ...market,
    activeField: inputTypeByField[field],
    segmentValue: value,
    segmentType: leg,
    volume: quantity,
    isHomeCurrency: Boolean(currency) && currency === profitCurrency,
  });
  return {
    values: {
      PIPS: result?.calculatedPips,
      PRICE: result?.calculatedPrice,
      PROFIT: result?.calculatedHomeCurrency,
      BALANCE: result?.calculatedPercent,
    },
    checks: { PRICE: result?.priceValidation },
  };
}

const calculateLevels = (order: LevelOrderInput, { takeProfit, stopLoss }: Levels<EnteredLevel>, market: Market) => ({
  takeProfit: takeProfit && calculateLevel(order, 'takeProfit', takeProfit, market),
  stopLoss: stopLoss && calculateLevel(order, 'stopLoss', stopLoss, market),
});

/** Returns how many of the required prices and rates are available. */
const countAvailablePrices = ({ bid, offer, homeConversion }: Market) =>
  [bid && offer, homeConversion].filter(Boolean).length;

const legNames: LegName[] = ['takeProfit', 'stopLoss'];

/** Calculates levels for margin orders and trades on the device. */
export const marginLevelEngine: LevelEngine = {
  fields,
  debounceMs: DEBOUNCE_MS,
  watch(order, enteredLevels, onResult) {
    let lastReport: { availablePrices: number; validity: string; prices: Levels<number> };
    const validatePrices = (prices: Levels<number>, market: Market) =>
      legNames
        .map((leg) => {
          const value = prices[leg];
          return value && calculateLevel(order, leg, { field: 'PRICE', value }, market).checks.PRICE?.valid;
        })
        .join();

    const notify = (isPriceUpdate = false) => {
      const market = getMarketPrices(order.instrument);
      const levels = calculateLevels(order, enteredLevels, market);
      const getPrice = (leg: LegName) =>
        enteredLevels[leg]?.field === 'PRICE' ? enteredLevels[leg].value : levels[leg]?.values.PRICE;
      const prices = { takeProfit: getPrice('takeProfit'), stopLoss: getPrice('stopLoss') };
      lastReport = { availablePrices: countAvailablePrices(market), validity: validatePrices(prices, market), prices };
      onResult(levels, isPriceUpdate);
    };
    notify();
    return priceStore$.subscribe(order.instrument, '*', () => {
      const market = getMarketPrices(order.instrument);
      // Recalculates the levels only when missing data arrives or the market passes a level, not on each price update.
      if (countAvailablePrices(market) > lastReport.availablePrices) notify();
      else if (validatePrices(lastReport.prices, market) !== lastReport.validity) notify(true);
    });
  },
};
