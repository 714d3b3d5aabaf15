import { type CandlesInterval, CandlesIntervalMap } from '../../../data/enumerations/candles';

/** Returns a short label, such as "15M", "1H" or "1D". */
export const createIntervalLabel = (interval: CandlesInterval) =>
  CandlesIntervalMap[interval].count + CandlesIntervalMap[interval].shorthand;
