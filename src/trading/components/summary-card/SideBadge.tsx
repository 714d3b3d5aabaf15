/*
 * Shows the translated side as a badge, with the error style for anything but Buy.
 */
import { Badge, BadgeType, Side, useLocale } from '~/design-system';

export function SideBadge({ side }: { side?: Side }) {
  const { lang } = useLocale();
  return <Badge label={side && lang(side)} type={side === Side.Buy ? BadgeType.Success : BadgeType.Error} />;
}
