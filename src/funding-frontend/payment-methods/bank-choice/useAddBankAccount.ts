import { useHostType } from '~/page-kit';
import { deviceInfo } from '~/platform/deviceInfo';
import { useSettings } from '../../core/settings/SettingsProvider';
import { useRedirects } from '../../core/ui/useRedirects';
import { useDivisionConfig } from '../../core/user/DivisionConfigProvider';

export type CreateBankAccount = { type: 'CREATE_BANK_ACCOUNT' };

/**
 * Returns a function that opens the form for a new bank account. In some divisions, phones open the website instead.
 */
export function useAddBankAccount(dispatch: (action: CreateBankAccount) => void) {
  const isPhone = useHostType() === 'phone';
  const { redirectToWeb } = useDivisionConfig()?.bankAccounts?.createBankAccount ?? {};
  const { createBankAccountPath } = useSettings();
  const { redirectTo } = useRedirects();
  const { platform } = deviceInfo;
  return () => {
    if (isPhone && platform !== 'web' && redirectToWeb?.[platform]) void redirectTo(createBankAccountPath);
    else dispatch({ type: 'CREATE_BANK_ACCOUNT' });
  };
}
