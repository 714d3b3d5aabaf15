/*
 * Renders the button that leads to the page for adding a bank account, styled either for a page
 * header or for standing alone. A press first removes the banner with `BANNER_ID` and then
 * navigates. The button is disabled if the user's `is_ira` is set, and stays enabled while there
 * is no user.
 */
import { useLocale } from '~/design-system';
import { Button, ButtonSize, ButtonType, IconName } from '~/design-system/funding';
import { BannerActionType, useBannerDispatch, useNavigate, useResponsive } from '~/page-kit';
import { commonMessages } from '../../core/locales/commonMessages';
import { useSettings } from '../../core/settings/SettingsProvider';
import { useCurrentUser } from '../../core/user/UserProvider';
import { BANNER_ID } from '../records/bankAccount';

export function AddBankAccountButton({ isInHeader = false }: { isInHeader?: boolean }) {
  const { lang } = useLocale();
  const { isSmallOrLess } = useResponsive();
  const { createAccountPath } = useSettings().paths;
  const user = useCurrentUser();
  const dispatch = useBannerDispatch();
  const navigate = useNavigate();
  const add = () => {
    dispatch({ type: BannerActionType.REMOVE_BANNER, payload: BANNER_ID });
    navigate(createAccountPath);
  };
  // `fit` is false in one case only: in a header on a small screen.
  return (
    <Button
      fit={!isInHeader || !isSmallOrLess}
      type={isInHeader ? ButtonType.Secondary : ButtonType.Primary}
      size={isInHeader ? ButtonSize.Medium : ButtonSize.Large}
      icon={IconName.Add}
      title={lang(commonMessages.addBankAccount)}
      disabled={!!user?.is_ira}
      onPress={add}
      testID={isInHeader ? 'addBankAccountProfileHeader' : 'addBankAccountProfile'}
    />
  );
}
