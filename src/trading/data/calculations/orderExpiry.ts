/*
 * Turns the expiry choice of a pending order into a timestamp and supplies the data for displaying
 * that choice. The choice's name is the key throughout: it selects a duration in seconds in one
 * table and a count with its unit in another. Both tables are records over the same key type, so a
 * new choice doesn't compile until it has an entry in each. An order without expiry has an
 * infinite duration, which becomes the timestamp 0.
 */
import { type MessageKey } from '~/design-system';
import { getServerTime } from '~/platform/clock';

const HOUR_SECONDS = 3600;
const DAY_SECONDS = 24 * HOUR_SECONDS;
/** Average length of a month, in seconds. */
const MONTH_SECONDS = 2_629_743;

/** Time until a pending order expires. */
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
/**
 * Shares its name with the constant above, so one import provides both the values and the union of
 * their names.
 */
export type OrderExpiryDate = keyof typeof OrderExpiryDate;

/** In seconds. */
export const expiryDurations: Record<OrderExpiryDate, number> = {
  NoExpiry: Infinity,
  OneHour: HOUR_SECONDS,
  TwoHours: 2 * HOUR_SECONDS,
  ThreeHours: 3 * HOUR_SECONDS,
  FourHours: 4 * HOUR_SECONDS,
  FiveHours: 5 * HOUR_SECONDS,
  SixHours: 6 * HOUR_SECONDS,
  TwelveHours: 12 * HOUR_SECONDS,
  EighteenHours: 18 * HOUR_SECONDS,
  OneDay: DAY_SECONDS,
  TwoDays: 2 * DAY_SECONDS,
  OneWeek: 7 * DAY_SECONDS,
  ThirtyDays: 30 * DAY_SECONDS,
  SixtyDays: 60 * DAY_SECONDS,
  OneMonth: MONTH_SECONDS,
  TwoMonths: 2 * MONTH_SECONDS,
  ThreeMonths: 3 * MONTH_SECONDS,
};

type ExpiryDisplay = {
  count: number;
  /** Message key for the unit. The message takes `count` as a parameter. */
  unit: MessageKey;
  shorthand: string;
  /**
   * The choice itself, repeated here so that an entry still identifies its choice when it is
   * passed on without its key.
   */
  durationUnit: OrderExpiryDate;
};

const createExpiryDisplay = (
  durationUnit: OrderExpiryDate,
  count: number,
  unit: MessageKey,
  shorthand: string,
): ExpiryDisplay => ({
  count,
  unit,
  shorthand,
  durationUnit,
});

/**
 * The counts are written by hand, separately from `expiryDurations`, so change both together.
 * `NoExpiry` has a count of 0 because it has no length to show.
 */
export const OrderExpiryDates: Record<OrderExpiryDate, ExpiryDisplay> = {
  OneHour: createExpiryDisplay('OneHour', 1, 'hour', 'h'),
  TwoHours: createExpiryDisplay('TwoHours', 2, 'hour', 'h'),
  ThreeHours: createExpiryDisplay('ThreeHours', 3, 'hour', 'h'),
  FourHours: createExpiryDisplay('FourHours', 4, 'hour', 'h'),
  FiveHours: createExpiryDisplay('FiveHours', 5, 'hour', 'h'),
  SixHours: createExpiryDisplay('SixHours', 6, 'hour', 'h'),
  TwelveHours: createExpiryDisplay('TwelveHours', 12, 'hour', 'h'),
  EighteenHours: createExpiryDisplay('EighteenHours', 18, 'hour', 'h'),
  OneDay: createExpiryDisplay('OneDay', 1, 'day', 'd'),
  TwoDays: createExpiryDisplay('TwoDays', 2, 'day', 'd'),
  OneWeek: createExpiryDisplay('OneWeek', 1, 'week', 'w'),
  ThirtyDays: createExpiryDisplay('ThirtyDays', 30, 'day', 'd'),
  SixtyDays: createExpiryDisplay('SixtyDays', 60, 'day', 'd'),
  OneMonth: createExpiryDisplay('OneMonth', 1, 'month', 'M'),
  TwoMonths: createExpiryDisplay('TwoMonths', 2, 'month', 'M'),
  ThreeMonths: createExpiryDisplay('ThreeMonths', 3, 'month', 'M'),
  NoExpiry: createExpiryDisplay('NoExpiry', 0, 'no_expiry', 'h'),
};

/**
 * A subset of the choices. The compiler doesn't report a choice that is absent here, so a new one
 * must be added by hand if it should be included. Those left out, such as `ThreeHours`, still have
 * a duration and display data.
 */
export const ORDER_EXPIRY_SELECTOR_CHOICES: OrderExpiryDate[] = [
  'OneHour',
  'TwoHours',
  'OneDay',
  'OneWeek',
  'ThirtyDays',
  'SixtyDays',
  'NoExpiry',
];

/**
 * Returns the time at which an order created at `time` expires, in milliseconds since the epoch, or 0 if it never
 * expires.
 */
export function getExpiryTimestamp(choice: OrderExpiryDate, offsetSeconds = 0, time = getServerTime()): number {
  // `time` is in milliseconds, but the duration and the offset are in seconds. When `time` is
  // omitted, the server time is read anew on each call.
  const duration = expiryDurations[choice];
  // Infinity has to be caught first, or the sum would be infinite and not a usable date; the
  // offset is ignored in that case. Otherwise the creation time is cut to whole seconds: 1999 ms
  // with `OneHour` gives (1 + 3600) × 1000 = 3,601,000.
  return duration === Infinity ? 0 : (Math.floor(time / 1000) + duration + offsetSeconds) * 1000;
}
