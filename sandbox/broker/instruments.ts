/*
 * Builds the catalogue of instruments for the sandbox broker, including the parameters for
 * simulated prices. Tables written as text are cut into cells by parseRows, and a builder for each
 * group turns a row into an Instrument. Currency pairs, metals and coins take their price from
 * assetsByCode, while the others carry their own price and share the defaults of
 * createSingleCurrencyInstrument. The lists are put together while the module loads, so a table or
 * constant used in that phase must stand above its first use. Fictitious shares are built only on
 * request.
 */
import { powerOfTen, round } from './money';
import { createSeed, getNoise } from './priceNoise';
import { type TradingHoursName } from './marketCalendar';

/**
 * Instruments in the lists below are TRADE_FULL, except for the shares named in
 * restrictedTradeModes.
 */
export type TradeMode = 'TRADE_FULL' | 'TRADE_CLOSEONLY' | 'TRADE_LONGONLY' | 'TRADE_SHORTONLY' | 'TRADE_DISABLED';

/** Instrument with the parameters for its simulated price. */
export interface Instrument {
  /**
   * Unique within a list but not across both: BTCUSD is a margin instrument and a spot instrument,
   * with different sizes and costs.
   */
  id: string;
  name: string;
  /**
   * For shares, this contains the country code, as in EQUITY_DE.
   */
  category: string;
  description: string;
  /**
   * Number of decimals in a price. The tick size and the location of the pip are derived from it,
   * except for the pip of expensive coins.
   */
  displayPrecision: number;
  /**
   * Exponent of the pip as a power of ten: -4 means that a pip is 0.0001. Spreads and stop
   * distances in pips change their meaning with it.
   */
  pipLocation: number;
  /**
   * Units in one lot. With 100,000, a trade of 0.01 lots covers 1,000 units.
   */
  contractSize: number;
  /**
   * In lots, like the two maximum sizes. The contract size must be considered when it is changed:
   * 0.01 lots are 1 ounce of gold at 100 ounces per lot.
   */
  minTradeSize: number;
  maxTradeSize: number;
  maxPositionSize: number;
  /** Minimum distance between a pending order and the market price, in pips. */
  minStopDistance: number;
  /**
   * Equal to the minimum trade size for margin instruments. Spot coins have a much finer step,
   * 0.00000001 against a minimum of 0.0001 or 0.001.
   */
  step: number;
  /**
   * One unit of the last displayed decimal. It can be smaller than a pip: EURUSD has a tick of
   * 0.00001 and a pip of 0.0001.
   */
  tickSize: number;
  /**
   * FOK orders are filled completely or not at all. IOC orders take what is available at once and
   * drop the rest. Margin instruments have the first, spot instruments the second.
   */
  fillType: ('FOK' | 'IOC')[];
  tradeMode: TradeMode;
  baseCurrency: string;
  /**
   * Currency of the price. The builders look up its interest rate, so it must be a key in
   * assetsByCode.
   */
  profitCurrency: string;
  /** Commission as a percentage of the trade value. Charged when a trade is opened and when it is closed. */
  commission: number;
  /**
   * A percentage, with 100 for spot coins, which are paid in full. At 5, a trade worth 10,000
   * needs 500.
   */
  marginInitialSell: number;
  /** Annual financing rate as a percentage. Negative rates are charged, positive ones are credited. */
  swapLong: number;
  /**
   * Has the same sign rule as the rate for long trades. EURUSD gets -3.1 for long trades and 0.7
   * for short ones.
   */
  swapShort: number;
  isin?: string;
  /**
   * The full name, such as Germany, and not the code. Only shares have it.
   */
  country?: string;
  /** One or two icon names, such as the flags for a currency pair. */
  icons: string[];
  market: {
    hours: TradingHoursName;
    /**
     * Key in `assetsByCode` for the asset that determines the price. If omitted, `price` is used, in the profit
     * currency.
     */
    asset?: string;
    /**
     * Set to 0 for instruments with an asset, where it isn't used.
     */
    price: number;
    /**
     * Annual, as a fraction: 0.17 is 17%. It is 0 for instruments with an asset, because the
     * assets have their own volatility in assetsByCode.
     */
    volatility: number;
    /**
     * A spread of 1.5 pips is 0.00015 for EURUSD, where a pip is 0.0001.
     */
    spreadInPips: number;
    /**
     * Interval between prices in milliseconds.
     */
    tickMs: number;
    /** Lots available at the best price. */
    liquidity: number;
  };
}

/** Price in US dollars, annual volatility and interest rate for currencies, precious metals and coins. */
export const assetsByCode: Record<string, { usd: number; volatility: number; interest: number; name: string }> = {
  USD: { usd: 1, volatility: 0, interest: 4.3, name: 'US Dollar' },
  EUR: { usd: 1.0852, volatility: 0.07, interest: 2.4, name: 'Euro' },
  GBP: { usd: 1.2718, volatility: 0.08, interest: 4.2, name: 'British Pound' },
  JPY: { usd: 0.00667, volatility: 0.09, interest: 0.5, name: 'Japanese Yen' },
  CHF: { usd: 1.1285, volatility: 0.07, interest: 0.3, name: 'Swiss Franc' },
  AUD: { usd: 0.6584, volatility: 0.1, interest: 4.1, name: 'Australian Dollar' },
  NZD: { usd: 0.6021, volatility: 0.1, interest: 3.5, name: 'New Zealand Dollar' },
  CAD: { usd: 0.7312, volatility: 0.06, interest: 2.8, name: 'Canadian Dollar' },
  SGD: { usd: 0.7468, volatility: 0.04, interest: 2.5, name: 'Singapore Dollar' },
  NOK: { usd: 0.0942, volatility: 0.11, interest: 4.4, name: 'Norwegian Krone' },
  SEK: { usd: 0.0961, volatility: 0.1, interest: 2.2, name: 'Swedish Krona' },
  DKK: { usd: 0.1455, volatility: 0.07, interest: 2.1, name: 'Danish Krone' },
  PLN: { usd: 0.2534, volatility: 0.1, interest: 5.6, name: 'Polish Zloty' },
  CZK: { usd: 0.0434, volatility: 0.08, interest: 3.6, name: 'Czech Koruna' },
  HKD: { usd: 0.1282, volatility: 0.005, interest: 3.9, name: 'Hong Kong Dollar' },
  XAU: { usd: 2410.5, volatility: 0.14, interest: 0.4, name: 'Gold' },
  XAG: { usd: 30.42, volatility: 0.27, interest: 0.4, name: 'Silver' },
  XPT: { usd: 985, volatility: 0.22, interest: 0.4, name: 'Platinum' },
  XPD: { usd: 968, volatility: 0.32, interest: 0.4, name: 'Palladium' },
  BTC: { usd: 67_250, volatility: 0.45, interest: 0, name: 'Bitcoin' },
  ETH: { usd: 3480, volatility: 0.55, interest: 0, name: 'Ethereum' },
  LTC: { usd: 84.2, volatility: 0.6, interest: 0, name: 'Litecoin' },
  BCH: { usd: 462, volatility: 0.65, interest: 0, name: 'Bitcoin Cash' },
  SOL: { usd: 158, volatility: 0.7, interest: 0, name: 'Solana' },
  LINK: { usd: 14.8, volatility: 0.7, interest: 0, name: 'Chainlink' },
  UNI: { usd: 9.35, volatility: 0.75, interest: 0, name: 'Uniswap' },
  AAVE: { usd: 96.4, volatility: 0.75, interest: 0, name: 'Aave' },
};

/**
 * Trimming the text removes the line breaks next to the backticks, which would otherwise become
 * rows of their own. An empty line in the middle isn't dropped. All cells are strings, so callers
 * convert the numbers, and a cell missing at the end of a row is undefined.
 */
const parseRows = (text: string) =>
  text
    .trim()
    .split('\n')
    .map((line) => line.split('|').map((cell) => cell.trim()));

/** The broker's markup on overnight financing for currency pairs and metals, as an annual percentage. */
const financingMarkupPercent = 1.2;

/**
 * Derives the financing rates from the difference in interest, less the markup on both sides.
 * EURUSD has 2.4 - 4.3 = -1.9, which gives -1.9 - 1.2 = -3.1 for long trades and 1.9 - 1.2 = 0.7
 * for short ones. Both codes must exist in assetsByCode.
 */
function buildPairFields(base: string, quote: string) {
  const difference = assetsByCode[base]!.interest - assetsByCode[quote]!.interest;
  return {
    id: base + quote,
    name: `${base}/${quote}`,
    baseCurrency: base,
    profitCurrency: quote,
    swapLong: round(difference - financingMarkupPercent, 2),
    swapShort: round(-difference - financingMarkupPercent, 2),
    fillType: ['FOK' as const],
    tradeMode: 'TRADE_FULL' as const,
    icons: [base, quote],
  };
}

// Columns: pair, spread in pips, price interval in milliseconds
const currencies = parseRows(`
  EURUSD | 1.5 | 250
  GBPUSD | 1.8 | 250
  USDJPY | 1.6 | 250
  AUDUSD | 1.6 | 300
  USDCAD | 2.0 | 300
  USDCHF | 1.9 | 350
  NZDUSD | 2.1 | 400
  EURGBP | 1.7 | 350
  EURJPY | 2.0 | 300
  GBPJPY | 2.9 | 300
  EURCHF | 2.2 | 500
  AUDJPY | 2.3 | 450
  EURAUD | 2.8 | 500
  GBPCHF | 3.2 | 600
  CADJPY | 2.6 | 600
  AUDNZD | 3.0 | 800
  USDSGD | 3.4 | 900
  EURNOK | 42 | 1000
  EURSEK | 38 | 1000
  USDPLN | 24 | 1500
  USDCZK | 18 | 1500
`).map(([pair, spread, tickMs]): Instrument => {
  // Works because all codes in this table have three letters.
  const base = pair!.slice(0, 3);
  const quote = pair!.slice(3);
  // The pip is one decimal coarser than the price. Five decimals give 1 - 5 = -4, a pip of 0.0001,
  // and the three decimals of yen pairs give a pip of 0.01.
  const precision = quote === 'JPY' ? 3 : quote === 'CZK' ? 4 : 5;
  // The spread decides which pairs count as major, and these get a lower margin and more
  // liquidity. Raising a spread from 2.3 to 2.5 therefore also raises the margin from 3.33 to 5.
  const major = Number(spread) < 2.5;
  // Pairs with a spread above 10 pips get a stop distance of 60 pips. With the usual 5, an order
  // could lie well within the spread of 42 pips of EURNOK.
  return {
    ...buildPairFields(base, quote),
    category: 'CURRENCY',
    description: `${assetsByCode[base]!.name} against ${assetsByCode[quote]!.name}`,
    displayPrecision: precision,
    pipLocation: 1 - precision,
    contractSize: 100_000,
    minTradeSize: 0.01,
    maxTradeSize: 50,
    maxPositionSize: 50,
    minStopDistance: Number(spread) > 10 ? 60 : 5,
    step: 0.01,
    tickSize: powerOfTen(-precision),
    commission: 0,
    marginInitialSell: major ? 3.33 : 5,
    market: {
      hours: 'currencies',
      asset: base,
      price: 0,
      volatility: 0,
      spreadInPips: Number(spread),
      tickMs: Number(tickMs),
      liquidity: major ? 10 : 6,
    },
  };
});

// Columns: pair, contract size, precision, spread in pips, minimum stop distance, price interval in milliseconds
const metals = parseRows(`
  XAUUSD | 100  | 2 | 28 | 50  | 250
  XAGUSD | 5000 | 3 | 24 | 40  | 350
  XAUEUR | 100  | 2 | 36 | 60  | 500
  XPTUSD | 100  | 2 | 180 | 300 | 1200
  XPDUSD | 100  | 2 | 260 | 400 | 1500
`).map(([pair, contract, precision, spread, stop, tickMs]): Instrument => {
  const base = pair!.slice(0, 3);
  const quote = pair!.slice(3);
  // Fields after the spread replace those of the pair, such as the name. Unlike for currencies, a
  // pip is the last decimal here, so the spread of 28 pips for XAUUSD is 0.28 dollars.
  return {
    ...buildPairFields(base, quote),
    name: quote === 'USD' ? assetsByCode[base]!.name : `${assetsByCode[base]!.name} in ${assetsByCode[quote]!.name}`,
    category: 'COMMODITY',
    description: `${assetsByCode[base]!.name}, price of one troy ounce`,
    displayPrecision: Number(precision),
    pipLocation: -Number(precision),
    contractSize: Number(contract),
    minTradeSize: 0.01,
    maxTradeSize: 20,
    maxPositionSize: 40,
    minStopDistance: Number(stop),
    step: 0.01,
    tickSize: powerOfTen(-Number(precision)),
    commission: 0,
    marginInitialSell: base === 'XAU' ? 5 : 10,
    market: {
      hours: 'metals',
      asset: base,
      price: 0,
      volatility: 0,
      spreadInPips: Number(spread),
      tickMs: Number(tickMs),
      liquidity: 5,
    },
  };
});

/**
 * Callers must give the identifying fields, the trading hours and the price. Everything else is
 * optional and has a default or may stay undefined.
 */
type SingleCurrencyInstrumentInput = Pick<Instrument, 'id' | 'name' | 'category' | 'description' | 'profitCurrency'> &
  Partial<Omit<Instrument, 'market'>> & { market: Pick<Instrument['market'], 'hours' | 'price'> } & {
    /**
     * Allows the other market fields, while the intersection with the type above keeps hours and
     * price required.
     */
    market: Partial<Instrument['market']>;
  };

/** Creates an instrument quoted in a single currency, such as an index, future, share or fund. */
function createSingleCurrencyInstrument({ market, ...row }: SingleCurrencyInstrumentInput): Instrument {
  // Needed before the object is built, because the tick size and the pip depend on it. Subtracting
  // it from 0 below avoids a negative zero for instruments without decimals, such as JP225JPY.
  const precision = row.displayPrecision ?? 2;
  // A long trade pays the interest plus 2.5 points, and a short one receives the interest less
  // 2.5. In dollars at 4.3%, that makes -6.8 and 1.8. In yen at 0.5%, both sides pay: -3 and -2.
  const interest = assetsByCode[row.profitCurrency]!.interest;
  // The caller's fields come after the defaults and win, even if one is explicitly undefined. The
  // market part is taken out of the row and merged separately, since otherwise a partial market
  // would replace all of its defaults.
  return {
    displayPrecision: precision,
    pipLocation: 0 - precision,
    contractSize: 1,
    minTradeSize: 0.1,
    maxTradeSize: 100,
    maxPositionSize: 200,
    minStopDistance: 20,
    step: 0.1,
    tickSize: powerOfTen(-precision),
    fillType: ['FOK'],
    tradeMode: 'TRADE_FULL',
    baseCurrency: row.profitCurrency,
    commission: 0,
    marginInitialSell: 5,
    swapLong: round(-interest - 2.5, 2),
    swapShort: round(interest - 2.5, 2),
    icons: [row.id],
    ...row,
    market: { volatility: 0.2, spreadInPips: 10, tickMs: 1000, liquidity: 40, ...market },
  };
}

// Columns: ID, name, currency, trading hours, price, precision, spread in pips, price interval in milliseconds, margin
const indices = parseRows(`
  US30USD   | Wall Street 30  | USD | indices | 39120.5 | 1 | 24  | 250  | 5
  US500USD  | US 500          | USD | indices | 5480.4  | 1 | 5   | 250  | 5
  NAS100USD | US Tech 100     | USD | indices | 19650.2 | 1 | 14  | 250  | 5
  US2000USD | US Small Caps   | USD | indices | 2045.6  | 1 | 4   | 600  | 5
  DE40EUR   | Germany 40      | EUR | indices | 18210.5 | 1 | 12  | 300  | 5
  EU50EUR   | Europe 50       | EUR | indices | 4920.3  | 1 | 16  | 500  | 5
  UK100GBP  | UK 100          | GBP | indices | 8205.1  | 1 | 11  | 400  | 5
  FR40EUR   | France 40       | EUR | indices | 7580.9  | 1 | 13  | 500  | 5
  ES35EUR   | Spain 35        | EUR | europe  | 11040.2 | 1 | 50  | 900  | 10
  JP225JPY  | Japan 225       | JPY | asia    | 38950   | 0 | 9   | 700  | 5
  HK50HKD   | Hong Kong 50    | HKD | asia    | 17820   | 0 | 8   | 900  | 10
`).map(([id, name, currency, hours, price, precision, spread, tickMs, margin]) =>
  createSingleCurrencyInstrument({
    id: id!,
    name: name!,
    category: 'INDEX',
    description: `CFD on the ${name} index`,
    profitCurrency: currency!,
    displayPrecision: Number(precision),
    marginInitialSell: Number(margin),
    market: {
      hours: hours as TradingHoursName,
      price: Number(price),
      volatility: 0.17,
      spreadInPips: Number(spread),
      tickMs: Number(tickMs),
    },
  }),
);

// Columns: ID, name, currency, contract size, price, precision, spread in pips, volatility
const commodities = parseRows(`
  UKOIL    | UK Oil       | USD | 100   | 82.34  | 3 | 34 | 0.32
  USOIL    | US Oil       | USD | 100   | 78.12  | 3 | 32 | 0.33
  NATGAS   | Natural Gas  | USD | 10000 | 2.612  | 3 | 6  | 0.6
  COPPER   | Copper       | USD | 1000  | 4.4185 | 4 | 25 | 0.22
  WHEAT    | Wheat        | USD | 100   | 5.842  | 3 | 12 | 0.3
  CORN     | Corn         | USD | 100   | 4.123  | 3 | 11 | 0.27
  SUGAR    | Sugar        | USD | 1000  | 0.1934 | 4 | 5  | 0.3
  COFFEE   | Coffee       | USD | 100   | 2.285  | 3 | 14 | 0.36
`).map(([id, name, currency, contract, price, precision, spread, volatility]) =>
  createSingleCurrencyInstrument({
    id: id!,
    name: name!,
    category: 'COMMODITY',
    description: `CFD on the future on ${name}`,
    profitCurrency: currency!,
    contractSize: Number(contract),
    displayPrecision: Number(precision),
    marginInitialSell: 10,
    minTradeSize: 0.01,
    step: 0.01,
    maxTradeSize: 50,
    maxPositionSize: 100,
    market: {
      hours: 'metals',
      price: Number(price),
      volatility: Number(volatility),
      spreadInPips: Number(spread),
      tickMs: 700,
      liquidity: 15,
    },
  }),
);

/**
 * The columns are ID, name, currency and price. With three decimals, the spread of 30 pips set
 * below is 0.03. Minimum size and step stay at the default of 0.1 lots.
 */
const bonds = parseRows(`
  USB02Y  | US 2 Year Note    | USD | 102.18
  USB10Y  | US 10 Year Note   | USD | 110.62
  USB30Y  | US Bond           | USD | 118.44
  DE10YB  | German 10 Year    | EUR | 132.08
  UK10YB  | UK 10 Year        | GBP | 98.35
`).map(([id, name, currency, price]) =>
  createSingleCurrencyInstrument({
    id: id!,
    name: name!,
    category: 'BOND',
    description: `CFD on the future on the ${name} government bond`,
    profitCurrency: currency!,
    contractSize: 100,
    displayPrecision: 3,
    marginInitialSell: 20,
    market: { hours: 'metals', price: Number(price), volatility: 0.06, spreadInPips: 30, tickMs: 1500 },
  }),
);

/**
 * The keys end up in the share IDs and categories, as in SAP_CFD.DE and EQUITY_DE. A new country
 * needs a currency that exists in assetsByCode, or building its shares throws while the module
 * loads.
 */
const countries: Record<string, { name: string; currency: string; hours: TradingHoursName }> = {
  US: { name: 'United States', currency: 'USD', hours: 'america' },
  UK: { name: 'United Kingdom', currency: 'GBP', hours: 'europe' },
  DE: { name: 'Germany', currency: 'EUR', hours: 'europe' },
  FR: { name: 'France', currency: 'EUR', hours: 'europe' },
  ES: { name: 'Spain', currency: 'EUR', hours: 'europe' },
  NL: { name: 'Netherlands', currency: 'EUR', hours: 'europe' },
  BE: { name: 'Belgium', currency: 'EUR', hours: 'europe' },
  PT: { name: 'Portugal', currency: 'EUR', hours: 'europe' },
  FI: { name: 'Finland', currency: 'EUR', hours: 'europe' },
  DK: { name: 'Denmark', currency: 'DKK', hours: 'europe' },
  SE: { name: 'Sweden', currency: 'SEK', hours: 'europe' },
};

/**
 * Shares are traded in whole units with a commission of 0.1% on opening and on closing. The ID is
 * used as given, so callers add the suffix themselves. A country without an entry above makes this
 * throw.
 */
function createShare(id: string, country: string, name: string, price: number, isin?: string): Instrument {
  const { currency, hours, name: countryName } = countries[country]!;
  // Cheap shares get a third decimal, as one cent would be a coarse step for a price such as 0.69.
  const precision = price < 10 ? 3 : 2;
  // The spread is 0.06% of the price, converted to pips, and at least 2 pips. For a price of 224.3
  // that is 13.458, rounded to 13 pips or 0.13. For 0.69 it would round to 0, so the minimum gives
  // 0.002. The interval between prices is 800 ms plus less than 1600 ms that depend on the ID, so
  // that shares don't all move in step.
  return createSingleCurrencyInstrument({
    id,
    name,
    category: `EQUITY_${country}`,
    description: `CFD on the share of ${name}`,
    profitCurrency: currency,
    country: countryName,
    isin,
    displayPrecision: precision,
    minTradeSize: 1,
    step: 1,
    maxTradeSize: 5000,
    maxPositionSize: 10_000,
    commission: 0.1,
    marginInitialSell: 20,
    market: {
      hours,
      price,
      volatility: 0.32,
      spreadInPips: Math.max(2, Math.round(price * 0.0006 * 10 ** precision)),
      tickMs: 800 + (Math.abs(createSeed(0, id)) % 8) * 200,
      liquidity: 1500,
    },
  });
}

// Columns: ticker, name, price, ISIN
const americanShares = parseRows(`
  AAPL | Apple | 224.3 | US0378331005
  MSFT | Microsoft | 441.6 | US5949181045
  NVDA | Nvidia | 121.4 | US67066G1040
  AMZN | Amazon | 186.2 | US0231351067
  GOOG | Alphabet | 178.9 | US02079K1079
  META | Meta Platforms | 504.7 | US30303M1027
  TSLA | Tesla | 238.5 | US88160R1014
  NFLX | Netflix | 662.1 | US64110L1061
  JPM  | JPMorgan Chase | 204.8 | US46625H1005
  BAC  | Bank of America | 40.2 | US0605051046
  GS   | Goldman Sachs | 478.3 | US38141G1040
  V    | Visa | 268.4 | US92826C8394
  MA   | Mastercard | 446.2 | US57636Q1040
  DIS  | Walt Disney | 97.6 | US2546871060
  KO   | Coca-Cola | 63.8 | US1912161007
  PEP  | PepsiCo | 166.7 | US7134481081
  MCD  | McDonald's | 254.9 | US5801351017
  SBUX | Starbucks | 78.4 | US8552441094
  NKE  | Nike | 75.1 | US6541061031
  WMT  | Walmart | 68.2 | US9311421039
  COST | Costco | 848.6 | US22160K1051
  HD   | Home Depot | 346.9 | US4370761029
  BA   | Boeing | 182.7 | US0970231058
  CAT  | Caterpillar | 331.5 | US1491231015
  GE   | GE Aerospace | 162.4 | US3696043013
  F    | Ford | 12.6 | US3453708600
  GM   | General Motors | 46.8 | US37045V1008
  XOM  | Exxon Mobil | 114.3 | US30231G1022
  CVX  | Chevron | 156.8 | US1667641005
  PFE  | Pfizer | 28.1 | US7170811035
  JNJ  | Johnson & Johnson | 147.5 | US4781601046
  MRK  | Merck & Co | 127.9 | US58933Y1055
  LLY  | Eli Lilly | 905.2 | US5324571083
  UNH  | UnitedHealth | 489.4 | US91324P1021
  INTC | Intel | 31.2 | US4581401001
  AMD  | AMD | 161.8 | US0079031078
  QCOM | Qualcomm | 199.1 | US7475251036
  CSCO | Cisco | 46.9 | US17275R1023
  ORCL | Oracle | 141.3 | US68389X1054
  IBM  | IBM | 173.6 | US4592001014
  CRM  | Salesforce | 252.8 | US79466L3024
  ADBE | Adobe | 555.4 | US00724F1012
  PYPL | PayPal | 59.7 | US70450Y1038
  T    | AT&T | 18.9 | US00206R1023
`).map(([ticker, name, price, isin]) => createShare(`${ticker}_CFD.US`, 'US', name!, Number(price), isin));

/** Shares that can't be sold short, and shares whose trades can only be closed. */
const restrictedTradeModes: Record<string, TradeMode> = { EDP: 'TRADE_LONGONLY', PHIA: 'TRADE_CLOSEONLY' };

// Columns: ticker, country, name, price, ISIN
const europeanShares = parseRows(`
  SAP   | DE | SAP | 188.2 | DE0007164600
  SIE   | DE | Siemens | 174.5 | DE0007236101
  ALV   | DE | Allianz | 259.4 | DE0008404005
  BMW   | DE | BMW | 88.3 | DE0005190003
  DTE   | DE | Deutsche Telekom | 23.5 | DE0005557508
  HSBA  | UK | HSBC | 6.84 | GB0005405286
  BP    | UK | BP | 4.71 | GB0007980591
  AZN   | UK | AstraZeneca | 123.6 | GB0009895292
  VOD   | UK | Vodafone | 0.69 | GB00BH4HKS39
  MC    | FR | LVMH | 712.4 | FR0000121014
  TTE   | FR | TotalEnergies | 62.3 | FR0000120271
  AIR   | FR | Airbus | 131.7 | NL0000235190
  SAN   | ES | Banco Santander | 4.33 | ES0113900J37
  TEF   | ES | Telefónica | 3.96 | ES0178430E18
  ASML  | NL | ASML | 964.3 | NL0010273215
  PHIA  | NL | Philips | 23.6 | NL0000009538
  ABI   | BE | AB InBev | 54.1 | BE0974293251
  EDP   | PT | EDP | 3.52 | PTEDP0AM0009
  NOKIA | FI | Nokia | 3.56 | FI0009000681
  NOVOB | DK | Novo Nordisk | 1006 | DK0062498333
  VOLVB | SE | Volvo | 271.3 | SE0000115446
`).map(([ticker, country, name, price, isin]) => ({
  ...createShare(`${ticker}_CFD.${country}`, country!, name!, Number(price), isin),
  tradeMode: restrictedTradeModes[ticker!] ?? 'TRADE_FULL',
}));

/**
 * The columns are ticker, name, price and volatility. A pip is 0.01 here, so a spread of 5% of the
 * price counted in pips is 0.05% of the price: for 546.2 it is 27 pips, or 0.27 dollars.
 */
const funds = parseRows(`
  SPX500 | US 500 Fund            | 546.2 | 0.16
  NDX100 | US Tech 100 Fund       | 478.8 | 0.2
  WORLD  | World Shares Fund      | 110.4 | 0.15
  EMRG   | Emerging Markets Fund  | 42.7  | 0.18
  GOLDF  | Gold Fund              | 223.5 | 0.14
  BOND20 | US Treasury 20+ Fund   | 92.9  | 0.14
  ENRGY  | Energy Companies Fund  | 91.3  | 0.24
  SEMIC  | Semiconductor Fund     | 262.1 | 0.34
`).map(([ticker, name, price, volatility]) =>
  createSingleCurrencyInstrument({
    id: `${ticker}_CFD.ETF`,
    name: name!,
    category: 'ETF',
    description: `CFD on the ${name}`,
    profitCurrency: 'USD',
    minTradeSize: 1,
    step: 1,
    maxTradeSize: 2000,
    maxPositionSize: 5000,
    commission: 0.1,
    marginInitialSell: 20,
    market: {
      hours: 'america',
      price: Number(price),
      volatility: Number(volatility),
      spreadInPips: Math.round(Number(price) * 0.05),
      tickMs: 1200,
      liquidity: 800,
    },
  }),
);

/**
 * Coins that are missing here have two decimals.
 */
const coinPrecision: Record<string, number> = { LINK: 3, UNI: 3 };
/**
 * Source of both the margin and the spot coins. A new code needs an entry in assetsByCode, and its
 * ID becomes the code followed by USD.
 */
const coinCodes = ['BTC', 'ETH', 'LTC', 'BCH', 'SOL', 'LINK', 'UNI', 'AAVE'];

function createCoin(base: string): Instrument {
  // Used only to scale sizes, spread and stop distance. The simulated price comes from the asset,
  // so the market price below is 0.
  const price = assetsByCode[base]!.usd;
  const precision = coinPrecision[base] ?? 2;
  // True for Bitcoin and Ethereum at the prices above. It switches pip, sizes, price interval and
  // liquidity together, so a changed price that crosses 1000 alters all of them.
  const large = price > 1000;
  // A pip is 1 dollar for expensive coins. With a pip of 0.01 dollars, the pip value of the smallest trade would round
  // to 0.
  const pipLocation = large ? 0 : -precision;
  // The stop distance is 0.1% of the price, rounded up to whole pips: 67.25 becomes 68 pips of 1
  // dollar for Bitcoin, and 8.42 becomes 9 pips of 0.01 for Litecoin. The spread is 0.09% and at
  // least 2 pips, which gives 61 and 8 pips. The fixed financing rates replace those that
  // buildPairFields derives from interest.
  return {
    ...buildPairFields(base, 'USD'),
    name: assetsByCode[base]!.name,
    category: 'CRYPTO',
    description: `${assetsByCode[base]!.name} against the US Dollar`,
    displayPrecision: precision,
    pipLocation,
    contractSize: 1,
    minTradeSize: large ? 0.01 : 0.1,
    maxTradeSize: large ? 10 : 500,
    maxPositionSize: large ? 20 : 1000,
    minStopDistance: Math.ceil((price * 0.001) / powerOfTen(pipLocation)),
    step: large ? 0.01 : 0.1,
    tickSize: powerOfTen(-precision),
    commission: 0,
    marginInitialSell: 50,
    swapLong: -17.5,
    swapShort: -2.5,
    market: {
      hours: 'coins',
      asset: base,
      price: 0,
      volatility: 0,
      spreadInPips: Math.max(2, Math.round((price * 0.0009) / powerOfTen(pipLocation))),
      tickMs: large ? 250 : 600,
      liquidity: large ? 2 : base === 'AAVE' ? 20 : 100,
    },
  };
}

/** Coins that are bought and held instead of traded on margin. Quantities are numbers of coins. */
export const spotInstruments: Instrument[] = coinCodes.map((base) => {
  // Starts from the margin version and replaces what differs. Precision, pip, spread, maximum
  // sizes and liquidity stay the same, so changes to createCoin apply here too.
  const traded = createCoin(base);
  // A hundredth of the margin minimum is 0.0001 for expensive coins and 0.001 for the others, and
  // rounding to four decimals removes floating-point residue. No financing is charged, and the
  // commission of 0.25% takes its place as a cost besides the spread.
  return {
    ...traded,
    minTradeSize: round(traded.minTradeSize / 100, 4),
    step: powerOfTen(-8),
    minStopDistance: 0,
    fillType: ['IOC'],
    commission: 0.25,
    marginInitialSell: 100,
    swapLong: 0,
    swapShort: 0,
    icons: [base],
  };
});

/**
 * Apple shares appear twice, as AAPL_CFD.US in single shares and as AAPLUSD in lots of 100. The
 * smallest trade is one share in both cases, since 0.01 lots of 100 are 1. The spread copy keeps
 * the commission, margin and market settings of a share.
 */
export const marginInstruments: Instrument[] = [
  ...currencies,
  ...metals,
  ...commodities,
  ...indices,
  ...americanShares,
  {
    ...createShare('AAPLUSD', 'US', 'Apple in lots', 224.3, 'US0378331005'),
    contractSize: 100,
    minTradeSize: 0.01,
    step: 0.01,
    maxTradeSize: 50,
    maxPositionSize: 100,
  },
  ...europeanShares,
  ...funds,
  ...bonds,
  ...coinCodes.map(createCoin),
];

/**
 * Three of these 12 syllables make a word, which allows 12 × 12 × 12 = 1728 different ones. All
 * have three letters, so two different combinations can't give the same word.
 */
const companyNameSyllables = ['nor', 'vel', 'tra', 'kin', 'mar', 'sol', 'bre', 'dal', 'fen', 'gar', 'hol', 'lim'];
const industries = ['Energy', 'Foods', 'Holdings', 'Industries', 'Logistics', 'Materials', 'Software', 'Textiles'];

/** Creates shares of fictitious companies for tests with long lists. */
export function createFictitiousShares(count: number): Instrument[] {
  // Reads the index as a number in base 12, with position 0 as the lowest digit. Index 13 has the
  // digits 1, 1 and 0, which gives "vel", "vel" and "nor".
  const syllable = (i: number, position: number) =>
    companyNameSyllables[Math.floor(i / companyNameSyllables.length ** position) % companyNameSyllables.length]!;
  // A share depends on its index and not on the count, so a longer list begins with the same names
  // and IDs as a shorter one. From index 1728 on, the words start again and the IDs repeat.
  return Array.from({ length: count }, (_, i) => {
    const word = syllable(i, 0) + syllable(i, 1) + syllable(i, 2);
    // Index 13 becomes "Velvelnor Materials", because 13 % 8 is 5. Its ID is VELVELNOR_CFD.US.
    const name = `${word[0]!.toUpperCase()}${word.slice(1)} ${industries[i % industries.length]}`;
    // The price is 110 plus 100 times the noise value for the index, so a noise of 0.5 gives 160.
    // It is rounded to cents before createShare derives the spread from it.
    return createShare(`${word.toUpperCase()}_CFD.US`, 'US', name, round(110 + 100 * getNoise(7, i), 2));
  });
}
