import { useNavigate } from '~/page-kit';
import { useSettings } from '../../core/settings/SettingsProvider';
import { useRunIfMounted } from '../../core/ui/useRunIfMounted';
import { CardProfileBannerContentType } from '../card-profiles/bannerCatalogue';
import { bannerMessages } from '../card-profiles/bannerMessages';
import { useShowPredefinedBanner } from '../card-profiles/useShowPredefinedBanner';
import { type BankAccount } from '../records/bankAccount';
import { getBankAccountDisplayName } from '../records/bankAccountRules';

type BankAccountHandler = (account: BankAccount) => void;

/**
 * Where a new bank account leads: back into the flow that asked for it, else to the list, which opens it. Whoever has
 * left the page meanwhile stays where he is, and only `onLate` hears of it.
 */
export function useOpenNewBankAccount(goBack?: BankAccountHandler, onPageLeft?: () => void): BankAccountHandler {
  const navigate = useNavigate();
  const { bankAccountPath } = useSettings().paths;
  const runIfMounted = useRunIfMounted();
  return (account) =>
    runIfMounted(() => {
      if (goBack) goBack(account);
      else navigate(bankAccountPath, { state: { clearBanner: false, bankAccountId: account.account_id } });
    }, onPageLeft);
}

/** What happens when the form has added an account. */
export function useBankAccountAddedHandler(showAccount?: BankAccountHandler): BankAccountHandler {
  const showBanner = useShowPredefinedBanner();
  return (account) => {
    const accountName = getBankAccountDisplayName(account);
    const message = bannerMessages.bankAccountAddedWithNameMessageHeader;
    showBanner(CardProfileBannerContentType.BANK_ACCOUNT_ADDED, {
      parameters: accountName ? [{ message, parameters: [{ accountName }] }] : undefined,
    });
    showAccount?.(account);
  };
}
