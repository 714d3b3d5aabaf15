import { type CandlesInterval, CandlesIntervalMap } from '../../../data/enumerations/candles';

/** "15M", "1H", "1D": M stands for minutes. */
export const createIntervalLabel = (interval: CandlesInterval) =>
  CandlesIntervalMap[interval].count + CandlesIntervalMap[interval].shorthand;
