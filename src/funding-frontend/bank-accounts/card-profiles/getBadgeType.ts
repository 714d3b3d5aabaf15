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

/** Maps the funding screens' badge types to those in the design system. */
export const getBadgeType = (type: BadgeTypeFundingComponents) => types[type] ?? BadgeType.Neutral;
