import { BadgeType } from '~/design-system/funding';
import { BadgeType as BadgeTypeFundingComponents } from '~/page-kit';

export { BadgeTypeFundingComponents };

const types: Partial<Record<BadgeTypeFundingComponents, BadgeType>> = {
  green: BadgeType.Success,
  yellow: BadgeType.Warning,
  blue: BadgeType.Info,
  grey: BadgeType.Neutral,
  red: BadgeType.Error,
};

/** Converts a badge type of the funding screens to one of the design system. */
export const getBadgeType = (type: BadgeTypeFundingComponents) => types[type] ?? BadgeType.Neutral;
