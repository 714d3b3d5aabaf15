import { Icon, IconName, IconSize, PriceMovement, useTheme } from '~/design-system';
import { type LiveArrowProps } from './props';
import { useLive } from './useLive';

/** A small arrow for where a price went; none while it stands still. */
export function LiveArrow({ movement }: LiveArrowProps) {
  const { colorTrue, fontError } = useTheme().colors;
  const shown = useLive(movement);
  if (shown === PriceMovement.Up) return <Icon name={IconName.UpRightArrow} size={IconSize.Small} color={colorTrue} />;
  if (shown === PriceMovement.Down)
    return <Icon name={IconName.DownRightArrow} size={IconSize.Small} color={fontError} />;
  return null;
}
