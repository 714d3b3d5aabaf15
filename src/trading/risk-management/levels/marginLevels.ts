import { DEBOUNCE_MS, type RiskManagementField } from '../../data/enumerations/trading';
import { type Legs } from '../../data/orders/buildOrderRequest';
import { bestAsk, bestBid } from '../../data/prices/bestPrices';
import { priceStore$ } from '../../data/prices/priceStore';
import { inputOfField } from './fields';
import { type LevelAnswer, type LevelEngine, type OrderFacts, type TypedLevel } from './LevelEngine';
import { recalculateRiskManagementFields } from './recalculateRiskManagementFields';
import { type LegName } from './RiskManagementState';

const fields: RiskManagementField[] = ['PIPS', 'PRICE', 'PROFIT', 'BALANCE'];

function readMarket(instrument: string) {
  const price = priceStore$.get(instrument);
  return {
    bid: bestBid(price) ?? 0,
    offer: bestAsk(price) ?? 0,
    homeConversion: price?.homeConversion,
  };
}
type Market = ReturnType<typeof readMarket>;

function calculate(order: OrderFacts, leg: LegName, { field, value }: TypedLevel, market: Market): LevelAnswer {
  const { quantity, profitCurrency, currency } = order;
  const result = recalculateRiskManagementFields({
    ...order,
    ...market,
    activeField: inputOfField[field],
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

const calculateLegs = (order: OrderFacts, { takeProfit, stopLoss }: Legs<TypedLevel>, market: Market) => ({
  takeProfit: takeProfit && calculate(order, 'takeProfit', takeProfit, market),
  stopLoss: stopLoss && calculate(order, 'stopLoss', stopLoss, market),
});

/** How much of what levels need is there. */
const knows = ({ bid, offer, homeConversion }: Market) => [bid && offer, homeConversion].filter(Boolean).length;

const legs: LegName[] = ['takeProfit', 'stopLoss'];

/** The levels of margin orders and trades, calculated on the device. */
export const marginLevels: LevelEngine = {
  fields,
  pauseMs: DEBOUNCE_MS,
  watch(order, typed, answer) {
    let told: { known: number; verdicts: string; prices: Legs<number> };
    const judge = (prices: Legs<number>, market: Market) =>
      legs
        .map((leg) => {
          const value = prices[leg];
          return value && calculate(order, leg, { field: 'PRICE', value }, market).checks.PRICE?.valid;
        })
        .join();

    const tell = () => {
      const market = readMarket(order.instrument);
      const levels = calculateLegs(order, typed, market);
      const priceOf = (leg: LegName) => (typed[leg]?.field === 'PRICE' ? typed[leg].value : levels[leg]?.values.PRICE);
      const prices = { takeProfit: priceOf('takeProfit'), stopLoss: priceOf('stopLoss') };
      told = { known: knows(market), verdicts: judge(prices, market), prices };
      answer(levels);
    };
    tell();
    return priceStore$.subscribe(order.instrument, '*', () => {
      const market = readMarket(order.instrument);
      // Levels don't move with each tick: only when something that was missing arrives, or the market passes one.
      if (knows(market) > told.known || judge(told.prices, market) !== told.verdicts) tell();
    });
  },
};
