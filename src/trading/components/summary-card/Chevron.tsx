import { ChevronDirection, Icon, IconName, useTheme } from '~/design-system';

/** Hints that a press on the card unfolds or folds something below it. */
export function Chevron({ direction }: { direction: ChevronDirection }) {
  const { fontSecondary } = useTheme().colors;
  if (direction === ChevronDirection.None) return null;
  return (
    <Icon name={direction === ChevronDirection.Up ? IconName.ChevronUp : IconName.ChevronDown} color={fontSecondary} />
  );
}
