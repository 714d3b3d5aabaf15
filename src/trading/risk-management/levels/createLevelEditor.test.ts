import { InputStatus, OrderType, Side, TradingInputType } from '~/design-system';
import { installClock } from '~/platform/clock';
import { SandboxClock } from '../../../../sandbox/world/clock';
import { priceStore$, receivePrices } from '../../data/prices/priceStore';
import { createLevelEditor } from './createLevelEditor';
import { type LevelEngine, type LevelOrderInput } from './LevelEngine';
import { marginLevelEngine } from './marginLevelEngine';
import { type LegName } from './RiskManagementState';
import { getRiskManagementValidity } from './getRiskManagementValidity';

const conversionFactors = { bid: 0.9, offer: 0.9, bidGain: 0.9, bidLoss: 0.9, offerGain: 0.9, offerLoss: 0.9 };
let timestamp = 0;
const price = (bid: number, offer: number, homeConversion: typeof conversionFactors | null = conversionFactors) => {
  timestamp += 1;
  receivePrices([
    { instrument: 'EURUSD', timestamp, bids: [{ price: bid }], offers: [{ price: offer }], homeConversion },
  ]);
};

let clock: SandboxClock;
beforeEach(() => {
  clock = new SandboxClock({ at: 0, held: true });
  installClock(clock);
  priceStore$.clear();
  price(1.1, 1.1002);
});
afterEach(() => installClock());

const market: LevelOrderInput = {
  instrument: 'EURUSD',
  pipLocation: -4,
  contractSize: 100_000,
  profitCurrency: 'USD',
  orderType: OrderType.Market,
  side: Side.Buy,
  quantity: 0.1,
  balance: 5000,
  currency: 'EUR',
};
const trade = { ...market, orderType: undefined, price: 1.1 };

const createExistingLevels = (takeProfitValue?: number, stopLossValue?: number) => ({
  takeProfit: { takeProfitValue, takeProfitField: 'PRICE' as const },
  stopLoss: { stopLossValue, stopLossField: 'PRICE' as const },
});
const lang = ((key: string) => key) as never;

function open(order: LevelOrderInput, existing = createExistingLevels(), engine: LevelEngine = marginLevelEngine) {
  const editor = createLevelEditor({ engine, order, existing, lang, displayPrecision: 5 });
  editor.start();
  editor.expand(true);
  return {
    ...editor,
    follow: (next: Partial<LevelOrderInput>, now = existing) =>
      editor.follow({ order: { ...order, ...next }, lang, existing: now }),
    type: (leg: LegName, input: TradingInputType, text: string | undefined) => {
      editor.change(leg, { lastModified: input, enabled: true });
      editor.change(leg, { [input]: text, dirty: true });
    },
    shown: (leg: LegName) => {
      const { segment } = editor.store.getState().levels[leg];
      return [segment.pips, segment.price, segment.homeCurrency, segment.percent].map(({ value }) => value);
    },
    verdicts: () => {
      const { levels, isPending } = editor.store.getState();
      const { takeProfitPriceValid, stopLossPriceValid } = getRiskManagementValidity(levels, isPending);
      return [takeProfitPriceValid, stopLossPriceValid];
    },
  };
}
const { Pips, Price, HomeCurrency } = TradingInputType;

test('what follows from a typed level stands there 300 ms after the last key', () => {
  const { type, shown } = open(market);
  type('takeProfit', Pips, '1.0');
  clock.forward(299);
  type('takeProfit', Pips, '15.0');
  clock.forward(299);
  expect(shown('takeProfit')).toEqual(['15', undefined, undefined, undefined]);
  clock.forward(1);
  expect(shown('takeProfit')).toEqual(['15', '1.1017', '13.5', '0.27']);
});

test('whoever goes on at once still sends what he typed last', async () => {
  price(1.105, 1.1052);
  const { type, settle } = open(trade, createExistingLevels(1.2));
  type('stopLoss', Pips, '25.0');
  await expect(settle()).resolves.toEqual({ takeProfit: 1.2, stopLoss: 1.0975 });
});

test('a moved entry moves a distance, not a price', async () => {
  const limit = { ...market, orderType: OrderType.Limit, price: 1.095 };
  const { type, follow, settle } = open(limit);
  type('takeProfit', Pips, '30.0');
  follow({ price: 1.094 });
  await expect(settle()).resolves.toEqual({ takeProfit: 1.097 });
  type('takeProfit', Price, '1.09800');
  follow({ price: 1.095 });
  await expect(settle()).resolves.toEqual({ takeProfit: 1.098 });
});

test('looking at a derived field changes nothing', async () => {
  const { change, settle } = open(trade, createExistingLevels(1.12346));
  change('takeProfit', { lastModified: HomeCurrency, lastModifiedValue: '211.11', enabled: true });
  clock.forward(1000);
  await expect(settle()).resolves.toEqual({ takeProfit: 1.12346 });
});

test('a cleared field clears what followed from it; whether none may be sent is up to the screen', async () => {
  const { type, shown, settle, store } = open(trade, createExistingLevels(1.2));
  type('takeProfit', HomeCurrency, undefined);
  expect(shown('takeProfit')).toEqual([undefined, undefined, undefined, undefined]);
  await expect(settle({ allowsEmpty: true })).resolves.toEqual({});
  await expect(settle()).resolves.toBeUndefined();
  expect(store.getState().levels.takeProfit.segment.price).toMatchObject({
    status: InputStatus.Invalid,
    message: 'price_missing',
  });
});

test('an amount waits for its conversion; until then it has no price and can not be sent', async () => {
  priceStore$.clear();
  price(1.1, 1.1002, null);
  const { type, shown, settle, verdicts } = open(trade, createExistingLevels(1.2));
  expect(shown('takeProfit')).toEqual(['1000', '1.2', undefined, undefined]);
  type('stopLoss', HomeCurrency, '-90.00');
  await expect(settle({ allowsEmpty: true })).resolves.toBeUndefined();
  expect(verdicts()).toEqual([true, false]);
  price(1.1001, 1.1003);
  expect(shown('takeProfit')).toEqual(['1000', '1.2', '900', '18']);
  await expect(settle()).resolves.toEqual({ takeProfit: 1.2, stopLoss: 1.09 });
});

test('what is wrong stands until the next value is judged, so that it is heard once', () => {
  const { type, store } = open(market);
  const fault = () => store.getState().levels.takeProfit.segment.price.message;
  type('takeProfit', Price, '1.0');
  clock.forward(300);
  const first = fault();
  expect(first).toBeDefined();
  type('takeProfit', Price, '1.09');
  expect(fault()).toBe(first);
  clock.forward(300);
  expect(fault()).toBe(first);
  type('takeProfit', Price, '1.2');
  clock.forward(300);
  expect(fault()).toBeUndefined();
  type('takeProfit', Price, '1.0');
  clock.forward(300);
  type('takeProfit', Price, undefined);
  expect(fault()).toBeUndefined();
});

test('ticks leave a level alone until the market passes it', () => {
  const { type, shown, verdicts } = open(market);
  type('takeProfit', Price, '1.10100');
  clock.forward(300);
  const before = shown('takeProfit');
  price(1.1006, 1.1008);
  expect([shown('takeProfit'), verdicts()]).toEqual([before, [true, null]]);
  price(1.101, 1.1012);
  expect(verdicts()).toEqual([false, null]);
  price(1.1, 1.1002);
  expect(verdicts()).toEqual([true, null]);
});

test('another order type empties both legs', () => {
  const { type, follow, shown, store } = open(market);
  type('takeProfit', Pips, '15.0');
  follow({ orderType: OrderType.Limit, price: 1.09 });
  expect([shown('takeProfit')[0], store.getState().levels.takeProfit.enabled]).toEqual([undefined, false]);
});

test('levels that somebody else moves follow, unless the user has touched them', async () => {
  const { type, follow, settle } = open(trade, createExistingLevels(1.2, 1.05));
  type('stopLoss', Price, '1.06000');
  follow({}, createExistingLevels(1.25, 1.07));
  await expect(settle()).resolves.toEqual({ takeProfit: 1.25, stopLoss: 1.06 });
  follow({}, createExistingLevels(undefined, 1.07));
  await expect(settle()).resolves.toEqual({ stopLoss: 1.06 });
});

test('a collapsed panel sends nothing, whatever it holds', async () => {
  const { expand, type, settle } = open(trade, createExistingLevels(1.2));
  type('stopLoss', Price, '9.00000');
  await expect(settle()).resolves.toBeUndefined();
  expand(false);
  await expect(settle()).resolves.toEqual({});
});

test('an engine that answers late is waited for, and only its answer to the present input counts', async () => {
  const answers: ((price: number) => void)[] = [];
  const late: LevelEngine = {
    fields: ['PRICE', 'PIPS'],
    debounceMs: 300,
    watch: (_order, _typed, answer) => {
      let isWatched = true;
      answers.push((value) => isWatched && answer({ takeProfit: { values: { PRICE: value }, checks: {} } }));
      return () => {
        isWatched = false;
      };
    },
  };
  const { type, settle } = open(market, createExistingLevels(), late);
  type('takeProfit', Pips, '15.0');
  const settled = settle();
  type('takeProfit', Pips, '20.0');
  clock.forward(300);
  answers[0]!(1.1017);
  answers[1]!(1.1022);
  await expect(settled).resolves.toEqual({ takeProfit: 1.1022 });
});
