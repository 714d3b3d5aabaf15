/*
 * Holds the fixed lists behind the sentiment screens and the two functions that hand them out.
 * Array order is display order: ranks are counted from it and the overview previews the first
 * entries. The functions return the module's own arrays, the same ones on every call, so callers
 * must copy before sorting or changing them.
 */
import { InstrumentListId } from '../../data/enumerations/instrumentLists';

/** Percentages of traders with long and short positions in an instrument. */
export type SentimentInstrument = {
  /**
   * Used to look up icons, subscribe to prices and name the ticket's symbol, so it has to match
   * the ids of the instrument data. It must also be unique within a list, where it is the key.
   */
  id: string;
  name: string;
  displayName: string;
  /**
   * A whole-number percentage rather than a fraction. The short share is derived from it, so 62
   * long gives 38 short and the two add up to 100.
   */
  longPercent: number;
  shortPercent: number;
};

/**
 * `changePercent` is already in percent: 4.21 means 4.21%, not 421%.
 */
export type TopMover = {
  id: string;
  name: string;
  displayName: string;
  /** Price change as a percentage. Negative if the price has fallen. */
  changePercent: number;
  assetType: 'Metal' | 'Oil' | 'Index' | 'Stock' | 'Crypto' | 'FX';
};

// Sample data. Each screen with this data tells users that it isn't market data.

const createSentimentInstrument = (
  id: string,
  name: string,
  displayName: string,
  longPercent: number,
): SentimentInstrument => ({
  id,
  name,
  displayName,
  longPercent,
  shortPercent: 100 - longPercent,
});

/**
 * The order is the ranking and doesn't follow the percentages, so EUR/USD with 62 comes first
 * although NZD/USD has 64.
 */
const MOCK_MOST_ACTIVE = [
  createSentimentInstrument('EURUSD', 'EUR/USD', 'Euro vs US Dollar', 62),
  createSentimentInstrument('GBPUSD', 'GBP/USD', 'British Pound vs US Dollar', 47),
  createSentimentInstrument('USDJPY', 'USD/JPY', 'US Dollar vs Japanese Yen', 55),
  createSentimentInstrument('AUDUSD', 'AUD/USD', 'Australian Dollar vs US Dollar', 58),
  createSentimentInstrument('USDCAD', 'USD/CAD', 'US Dollar vs Canadian Dollar', 41),
  createSentimentInstrument('NZDUSD', 'NZD/USD', 'New Zealand Dollar vs US Dollar', 64),
  createSentimentInstrument('USDCHF', 'USD/CHF', 'US Dollar vs Swiss Franc', 52),
  createSentimentInstrument('EURGBP', 'EUR/GBP', 'Euro vs British Pound', 39),
];

/**
 * Instruments may appear in both lists. EURUSD, GBPUSD and USDJPY do, with the same percentages in
 * each, so change them together.
 */
const MOCK_HOTTEST_MARKETS = [
  createSentimentInstrument('XAUUSD', 'Gold/USD', 'Gold vs United States Dollar', 78),
  createSentimentInstrument('US30USD', 'US30', 'US Industrial 30', 44),
  createSentimentInstrument('NAS100USD', 'NAS100', 'US Technology 100', 57),
  createSentimentInstrument('EURUSD', 'EUR/USD', 'Euro vs US Dollar', 62),
  createSentimentInstrument('UKOIL', 'UKOIL', 'Brent Crude Oil', 69),
  createSentimentInstrument('XAGUSD', 'Silver/USD', 'Silver vs United States Dollar', 81),
  createSentimentInstrument('GBPUSD', 'GBP/USD', 'British Pound vs US Dollar', 47),
  createSentimentInstrument('USDJPY', 'USD/JPY', 'US Dollar vs Japanese Yen', 55),
];

/**
 * Ordered by the size of the change regardless of its sign: 4.21, -3.87, 2.54 and so on. Nothing
 * sorts it at run time, so a new entry has to be inserted at its place.
 */
const MOCK_TOP_MOVERS: TopMover[] = [
  { id: 'XAGUSD', name: 'XAG/USD', displayName: 'Silver vs US Dollar', changePercent: 4.21, assetType: 'Metal' },
  { id: 'UKOIL', name: 'UKOIL', displayName: 'Brent Crude', changePercent: -3.87, assetType: 'Oil' },
  { id: 'NAS100USD', name: 'NAS100', displayName: 'US Technology 100', changePercent: 2.54, assetType: 'Index' },
  { id: 'AAPLUSD', name: 'AAPL', displayName: 'Apple', changePercent: -2.31, assetType: 'Stock' },
  { id: 'XAUUSD', name: 'XAU/USD', displayName: 'Gold vs US Dollar', changePercent: 1.98, assetType: 'Metal' },
  { id: 'BTCUSD', name: 'BTC/USD', displayName: 'Bitcoin vs US Dollar', changePercent: -1.76, assetType: 'Crypto' },
  { id: 'EURUSD', name: 'EUR/USD', displayName: 'Euro vs US Dollar', changePercent: 0.89, assetType: 'FX' },
  { id: 'US30USD', name: 'US30', displayName: 'US Industrial 30', changePercent: -0.74, assetType: 'Index' },
];

/**
 * Any id other than POPULAR yields the hottest markets, which is exact as long as the parameter
 * type allows just these two.
 */
export const useSentimentList = (listId: 'POPULAR' | 'HOT'): SentimentInstrument[] =>
  listId === InstrumentListId.POPULAR ? MOCK_MOST_ACTIVE : MOCK_HOTTEST_MARKETS;

export const useTopMoversList = (): TopMover[] => MOCK_TOP_MOVERS;
