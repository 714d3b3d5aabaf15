/** Rollout of a feature in one division. */
export type RolloutEntry = { isEnabled?: boolean; percentage?: number };

/**
 * Whether a feature is enabled for a user. `segment` is a number from 0 to 1 and may be a string. As in the back ends,
 * the comparison uses floating-point numbers, so 0.07 is above 7 percent.
 */
export const isRolledOut = (entry: RolloutEntry | undefined, segment: string | number | undefined) =>
  entry?.isEnabled === true && Number.parseFloat(String(segment)) * 100 <= (entry.percentage ?? Number.NaN);
