import { Button, ButtonSize, ButtonType, IconName, useLocale, useTheme } from '~/design-system';

type Props = { labelKey: 'market_price' | 'whole_holding'; onPress?: () => void };

/** Button that fills a field with the current market price or the user's whole holding. */
export function RefreshButton({ labelKey, onPress }: Props) {
  const { lang } = useLocale();
  const { fontPrimary } = useTheme().colors;
  return (
    <Button
      type={ButtonType.Transparent}
      size={ButtonSize.Small}
      icon={IconName.Refresh}
      iconColor={fontPrimary}
      aria-label={lang(labelKey)}
      onPress={onPress}
    />
  );
}
