/** What is decided for one division. */
export type RolloutEntry = { isEnabled?: boolean; percentage?: number };

/**
 * Whether a feature is on for a user of this segment, a share from 0 to 1 as text. Both sides of the comparison are
 * doubles, here as in the back ends: 0.07 is above 7 percent.
 */
export const isRolledOut = (entry: RolloutEntry | undefined, segment: string | number | undefined) =>
  entry?.isEnabled === true && Number.parseFloat(String(segment)) * 100 <= (entry.percentage ?? Number.NaN);
