import { type TextKey } from '~/design-system';
import { serverNow } from '~/platform/clock';

const HOUR = 3600;
const DAY = 24 * HOUR;
/** The mean length of a month, in seconds. */
const MONTH = 2_629_743;

/** How long a pending order lives. */
export const OrderExpiryDate = {
  NoExpiry: 'NoExpiry',
  OneHour: 'OneHour',
  TwoHours: 'TwoHours',
  ThreeHours: 'ThreeHours',
  FourHours: 'FourHours',
  FiveHours: 'FiveHours',
  SixHours: 'SixHours',
  TwelveHours: 'TwelveHours',
  EighteenHours: 'EighteenHours',
  OneDay: 'OneDay',
  TwoDays: 'TwoDays',
  OneWeek: 'OneWeek',
  ThirtyDays: 'ThirtyDays',
  SixtyDays: 'SixtyDays',
  OneMonth: 'OneMonth',
  TwoMonths: 'TwoMonths',
  ThreeMonths: 'ThreeMonths',
} as const;
export type OrderExpiryDate = keyof typeof OrderExpiryDate;

/** In seconds. */
export const expiryDurations: Record<OrderExpiryDate, number> = {
  NoExpiry: Infinity,
  OneHour: HOUR,
  TwoHours: 2 * HOUR,
  ThreeHours: 3 * HOUR,
  FourHours: 4 * HOUR,
  FiveHours: 5 * HOUR,
  SixHours: 6 * HOUR,
  TwelveHours: 12 * HOUR,
  EighteenHours: 18 * HOUR,
  OneDay: DAY,
  TwoDays: 2 * DAY,
  OneWeek: 7 * DAY,
  ThirtyDays: 30 * DAY,
  SixtyDays: 60 * DAY,
  OneMonth: MONTH,
  TwoMonths: 2 * MONTH,
  ThreeMonths: 3 * MONTH,
};

type ExpiryDisplay = {
  count: number;
  /** The text of the unit; it takes `count`. */
  unit: TextKey;
  shorthand: string;
  durationUnit: OrderExpiryDate;
};

const shown = (durationUnit: OrderExpiryDate, count: number, unit: TextKey, shorthand: string): ExpiryDisplay => ({
  count,
  unit,
  shorthand,
  durationUnit,
});

export const OrderExpiryDates: Record<OrderExpiryDate, ExpiryDisplay> = {
  OneHour: shown('OneHour', 1, 'hour', 'h'),
  TwoHours: shown('TwoHours', 2, 'hour', 'h'),
  ThreeHours: shown('ThreeHours', 3, 'hour', 'h'),
  FourHours: shown('FourHours', 4, 'hour', 'h'),
  FiveHours: shown('FiveHours', 5, 'hour', 'h'),
  SixHours: shown('SixHours', 6, 'hour', 'h'),
  TwelveHours: shown('TwelveHours', 12, 'hour', 'h'),
  EighteenHours: shown('EighteenHours', 18, 'hour', 'h'),
  OneDay: shown('OneDay', 1, 'day', 'd'),
  TwoDays: shown('TwoDays', 2, 'day', 'd'),
  OneWeek: shown('OneWeek', 1, 'week', 'w'),
  ThirtyDays: shown('ThirtyDays', 30, 'day', 'd'),
  SixtyDays: shown('SixtyDays', 60, 'day', 'd'),
  OneMonth: shown('OneMonth', 1, 'month', 'M'),
  TwoMonths: shown('TwoMonths', 2, 'month', 'M'),
  ThreeMonths: shown('ThreeMonths', 3, 'month', 'M'),
  NoExpiry: shown('NoExpiry', 0, 'no_expiry', 'h'),
};

/** What the user may choose from. */
export const ORDER_EXPIRY_SELECTOR_CHOICES: OrderExpiryDate[] = [
  'OneHour',
  'TwoHours',
  'OneDay',
  'OneWeek',
  'ThirtyDays',
  'SixtyDays',
  'NoExpiry',
];

/** When an order made at the given time ends, in milliseconds since the epoch; 0 when it never does. */
export function getExpiryTimestamp(choice: OrderExpiryDate, offsetSeconds = 0, time = serverNow()): number {
  const duration = expiryDurations[choice];
  return duration === Infinity ? 0 : (Math.floor(time / 1000) + duration + offsetSeconds) * 1000;
}
