/*
 * Renders a transparent info icon button in the theme's disabled font colour, small unless the
 * caller passes another size.
 */
import { Button, ButtonSize, ButtonType, IconName, useTheme } from '~/design-system';

export function InfoButton({ size = ButtonSize.Small, onPress }: { size?: ButtonSize; onPress: () => void }) {
  const { fontDisabled } = useTheme().colors;
  return (
    <Button type={ButtonType.Transparent} size={size} icon={IconName.Info} iconColor={fontDisabled} onPress={onPress} />
  );
}
