import { useNavigate } from '../../core/router';
import { useSettings } from '../../core/settings/SettingsProvider';
import { CardProfileBannerContentType } from '../card-profiles/bannerCatalogue';
import { bannerMessages } from '../card-profiles/bannerMessages';
import { useCatalogueBanner } from '../card-profiles/useCatalogueBanner';
import { type BankAccount } from '../records/bankAccount';
import { getBankAccountDisplayName } from '../records/bankAccountRules';

type GoBack = (account: BankAccount) => void;

/** Where a new bank account leads: back into the flow that asked for it, else to the list, which opens it. */
export function useShowNewAccount() {
  const navigate = useNavigate();
  const { bankAccountPath } = useSettings().paths;
  return (account: BankAccount, goBack?: GoBack) => {
    if (goBack) goBack(account);
    else navigate(bankAccountPath, { state: { clearBanner: false, bankAccountId: account.account_id } });
  };
}

/** What happens when the form has added an account. */
export function useAccountAdded() {
  const showBanner = useCatalogueBanner();
  const showNewAccount = useShowNewAccount();
  return (account: BankAccount, goBack?: GoBack) => {
    const accountName = getBankAccountDisplayName(account);
    const message = bannerMessages.bankAccountAddedWithNameMessageHeader;
    showBanner(CardProfileBannerContentType.BANK_ACCOUNT_ADDED, {
      parameters: accountName ? [{ message, parameters: [{ accountName }] }] : undefined,
    });
    showNewAccount(account, goBack);
  };
}
