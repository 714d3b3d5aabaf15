import { Button, ButtonSize, ButtonType, IconName, useTheme } from '~/design-system';

/** Fills a field with what holds at present: the market's price, the coins that are held. */
export function RefreshButton({ onPress }: { onPress?: () => void }) {
  const { fontPrimary } = useTheme().colors;
  return (
    <Button
      type={ButtonType.Transparent}
      size={ButtonSize.Small}
      icon={IconName.Refresh}
      iconColor={fontPrimary}
      onPress={onPress}
    />
  );
}
