import { type MessageKey } from '~/design-system';

/** Candle intervals, also used as values for the gateway's `granularity` parameter. */
export const CandlesInterval = { M1: 'M1', M5: 'M5', M15: 'M15', H1: 'H1', H4: 'H4', D1: 'D1' } as const;
export type CandlesInterval = keyof typeof CandlesInterval;

type CandlesIntervalEntry = {
  count: number;
  /** Message key for the unit. The message takes `count` as a parameter. */
  unit: MessageKey;
  shorthand: string;
  interval: CandlesInterval;
};

/** Intervals available in the chart, shortest first. */
export const CandlesIntervalMap: Record<CandlesInterval, CandlesIntervalEntry> = {
  M1: { count: 1, unit: 'minute', shorthand: 'M', interval: 'M1' },
  M5: { count: 5, unit: 'minute', shorthand: 'M', interval: 'M5' },
  M15: { count: 15, unit: 'minute', shorthand: 'M', interval: 'M15' },
  H1: { count: 1, unit: 'hour', shorthand: 'H', interval: 'H1' },
  H4: { count: 4, unit: 'hour', shorthand: 'H', interval: 'H4' },
  D1: { count: 1, unit: 'day', shorthand: 'D', interval: 'D1' },
};
