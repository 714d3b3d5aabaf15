/*
 * Sets of Text props that components spread into a Text, as SelectorHeader does with label for its
 * title.
 */
import { TextSize, TextTransform, TextVariant, TextWeight } from '~/design-system/funding';

export const commonTextStyles = {
  confirmationHeader: {
    transform: TextTransform.Uppercase,
    variant: TextVariant.Secondary,
    size: TextSize.size16,
    weight: TextWeight.Medium,
  },
  label: { weight: TextWeight.Regular, size: TextSize.size14, variant: TextVariant.Secondary },
} as const;
