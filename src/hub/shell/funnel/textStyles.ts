/*
 * Holds the text styles shared by the funnel components, as plain objects for the `textStyle`
 * prop.
 */
import { TextAlign, TextSize, TextTransform, TextVariant, TextWeight } from '~/design-system/hub';

/**
 * `stepLabelSmall` lacks the centring of `stepLabel` because it stands beside the circle, not
 * below it. `number` uses the inversed colour for the filled disc, `notActiveNumber` the secondary
 * one for the empty ring.
 */
export const textStyles = {
  headerTitle: { size: TextSize.size20, weight: TextWeight.Medium },
  headerTitleSmall: { size: TextSize.size14, weight: TextWeight.Medium },
  status: {
    size: TextSize.size12,
    weight: TextWeight.Light,
    variant: TextVariant.Secondary,
    transform: TextTransform.Uppercase,
  },
  timeText: { size: TextSize.size10, weight: TextWeight.Light, variant: TextVariant.Tertiary },
  stepLabel: { size: TextSize.size12, weight: TextWeight.Medium, align: TextAlign.Center },
  stepLabelSmall: { size: TextSize.size12, weight: TextWeight.Medium },
  stepNumber: { size: TextSize.size12, transform: TextTransform.Uppercase },
  number: { size: TextSize.size14, variant: TextVariant.Inversed, align: TextAlign.Center },
  notActiveNumber: { size: TextSize.size14, variant: TextVariant.Secondary, align: TextAlign.Center },
};
