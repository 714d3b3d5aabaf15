import { useHostType } from '~/page-kit';
import { deviceInfo } from '~/platform/deviceInfo';
import { useSettings } from '../../core/settings/SettingsProvider';
import { useRedirects } from '../../core/ui/useRedirects';
import { useDivisionConfig } from '../../core/user/DivisionConfigProvider';

export type CreateBankAccount = { type: 'CREATE_BANK_ACCOUNT' };

/** Leads to a new bank account: a step of the flow, unless the division has phones do it on the website. */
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
