/*
 * Draws an up or down icon in the secondary font colour. With the direction None, it renders
 * nothing and takes no space.
 */
import { ChevronDirection, Icon, IconName, useTheme } from '~/design-system';

/** Arrow that shows whether a card is expanded. */
export function Chevron({ direction }: { direction: ChevronDirection }) {
  const { fontSecondary } = useTheme().colors;
  if (direction === ChevronDirection.None) return null;
  return (
    <Icon name={direction === ChevronDirection.Up ? IconName.ChevronUp : IconName.ChevronDown} color={fontSecondary} />
  );
}
