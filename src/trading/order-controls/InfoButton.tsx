import { Button, ButtonSize, ButtonType, IconName, useTheme } from '~/design-system';

/** Opens the explanation of a field. */
export function InfoButton({ size = ButtonSize.Small, onPress }: { size?: ButtonSize; onPress: () => void }) {
  const { fontDisabled } = useTheme().colors;
  return (
    <Button type={ButtonType.Transparent} size={size} icon={IconName.Info} iconColor={fontDisabled} onPress={onPress} />
  );
}
