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
 * Returns a function that passes a new bank account to `goBack`. If `goBack` is omitted, the account opens in the list.
 * If the user has left the page, only `onPageLeft` is called.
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

/** Returns a function that announces a new bank account in a banner and then shows it. */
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
