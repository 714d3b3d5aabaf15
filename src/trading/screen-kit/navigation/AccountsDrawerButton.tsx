/*
 * Renders an icon-only button that dispatches React Navigation's open-drawer action, so a drawer
 * navigator has to be among the parents of the screen that shows it.
 */
import { DrawerActions, useNavigation } from '@react-navigation/native';
import { Button, ButtonSize, ButtonType, IconName, useLocale } from '~/design-system';

export function AccountsDrawerButton({ size = ButtonSize.XLarge }: { size?: ButtonSize }) {
  const navigation = useNavigation();
  const { lang } = useLocale();
  return (
    <Button
      aria-label={lang('accounts')}
      type={ButtonType.Transparent}
      size={size}
      icon={IconName.Menu3}
      fit
      onPress={() => navigation.dispatch(DrawerActions.openDrawer())}
    />
  );
}
