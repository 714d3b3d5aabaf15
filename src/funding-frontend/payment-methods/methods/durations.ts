/*
 * Turns a payment method's duration into localised text and recognises instant durations.
 */
import { type useLocale } from '~/design-system';
import { type FundingMessage, message } from '../../translations';

/** Number of business days, or a range with an optional minimum. 0.5 is displayed as "FAST". */
export type Duration = number | { min?: number; max?: number };

type Lang = ReturnType<typeof useLocale>['lang'];

/**
 * One numeric end is enough, so `{ max: 5 }` counts as a range.
 */
const isRange = (value: unknown): value is { min?: number; max?: number } =>
  typeof value === 'object' &&
  value !== null &&
  ['min', 'max'].some((end) => typeof (value as Record<string, unknown>)[end] === 'number');

/**
 * A message is never instant, whatever its text says.
 */
export const isInstantDuration = (value: Duration | FundingMessage) => typeof value === 'number' && value <= 0;

/**
 * For example, 0 gives the instant text, 1 the singular, 3 the plural, `{ max: 5 }` "up to" and `{
 * min: 1, max: 3 }` a range.
 */
export function formatDuration(lang: Lang, value: unknown): string {
  if (typeof value === 'number') {
    if (value <= 0) return lang(message('duration.instant'));
    if (value === 0.5) return lang(message('common.paymentMethods.DBSFast'));
    return value === 1 ? lang(message('duration.businessDay')) : lang(message('duration.businessDays'), { value });
  }
  // Values that are neither numbers nor ranges become an empty range and end as "unknown", as does
  // a range without a maximum.
  const { min, max } = isRange(value) ? value : {};
  if (max === undefined) return lang(message('duration.unknown'));
  return min === undefined
    ? lang(message('duration.upToXBusinessDays'), { max })
    : lang(message('duration.rangeBusinessDays'), { min, max });
}
