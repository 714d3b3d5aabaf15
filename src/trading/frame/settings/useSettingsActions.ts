/*
 * Maps each settings action to a function that hands an account to the host app, opens the system
 * settings or shows a sheet. The hook collects the data for them on render, so a press uses what
 * has loaded by then, and the sheets have to cope with undefined.
 */
import { useNavigation } from '@react-navigation/native';
import { useAppConfig } from '~/app-shell/trading-config';
import { openSystemSettings } from '~/platform/systemSettings';
import { useAccount } from '../../data/account/AccountProvider';
import { useUserExtendedQuery } from '../../data/account/useUserExtendedQuery';
import { getAppVersion } from '../../data/environment/appVersion';
import { useContactUsQuery } from '../../data/support/useContactUsQuery';
import { useMaintenanceWindow } from '../../data/account/useMaintenanceWindow';
import { type MarginNavigation } from '../../screen-kit/navigation/routes';
import { useLinkErrorToast } from '../../screen-kit/useLinkErrorToast';
import { useModalHandler } from '../sheets/useModalHandler';
import { type SettingsAction } from './buildSettingsSections';
import { SUPPORT_EMAIL } from './useExternalPages';

/** Returns the actions for the settings rows that don't open a web page. */
export function useSettingsActions(): Record<SettingsAction, () => void> {
  const navigation = useNavigation<MarginNavigation>();
  const sheets = useModalHandler({ navigation });
  const withErrorToast = useLinkErrorToast();
  const { data: options } = useContactUsQuery();
  const maintenance = useMaintenanceWindow();
  const { data: user } = useUserExtendedQuery();
  const account = useAccount();
  const { addAccountFunds, withdrawAccountFunds, transferAccountFunds, nativeConfigs } = useAppConfig();

  // Shared guard of the three money actions: without an ID, type or fund, nothing opens. A missing
  // name or currency doesn't block the action.
  const withAccount = (open: typeof addAccountFunds) => {
    const { id, type, fund, displayName = '', currency = '' } = account;
    if (!id || !type || !fund) return;
    // The division of the user query wins over that of the account. It is passed as text, so
    // division 4 becomes '4'.
    open({ id, type, fund, name: displayName, currency, division: String(user?.division ?? account.division ?? '') });
  };
  return {
    deposit: () => withAccount(addAccountFunds),
    withdrawal: () => withAccount(withdrawAccountFunds),
    transfer: () => withAccount(transferAccountFunds),
    notifications: () => void withErrorToast(openSystemSettings()),
    // The || also turns an empty version into undefined, and the sheet leaves out rows without a
    // version.
    appVersion: () =>
      sheets.handleDisplayAppVersionModal({
        appVersion: getAppVersion(),
        bundleVersion: nativeConfigs.bundleVersion || undefined,
        buildVersion: nativeConfigs.buildVersion || undefined,
      }),
    // If the options haven't loaded yet, the sheet gets undefined and runs the query itself.
    contact: () => sheets.handleDisplayContactModal({ options }),
    supportCode: sheets.handleSupportCodeModal,
    maintenance: () => sheets.handleDisplayMaintenanceModal({ maintenanceWindow: maintenance?.maintenanceData }),
    // accountID carries the display name, which ends up in the text of the email.
    closeAccount: () => sheets.handleCloseAccountModal({ accountID: account.displayName ?? '', mail: SUPPORT_EMAIL }),
  };
}
