import { type ReactNode } from 'react';
import { useLocale } from '~/design-system';
import {
  AccountSelector as KitAccountSelector,
  LoadFailed,
  NEW_ACCOUNT_OPTION_ID,
  type SelectorAccount,
} from '~/page-kit';
import {
  type FundingTradingAccount,
  isCryptoAccount,
  TradingAccountDiscriminator,
} from '../../core/accounts/FundingTradingAccount';
import { commonMessages } from '../../core/locales/commonMessages';
import { useRollout } from '../../core/user/RolloutProvider';
import { type AccountChecksType, getAccountDisabledMessage, pendingReason } from './accountChecks';
import { useCryptoRolloutFlags } from './useCryptoRolloutFlags';

type Props = {
  'aria-label'?: string;
  /** Undefined or null while the accounts are loading. */
  accounts?: readonly FundingTradingAccount[] | null;
  selectedId?: number | string;
  /** Called with the account, or with only the ID of the "new account" option. */
  onSelect: (account: FundingTradingAccount | { account_id: typeof NEW_ACCOUNT_OPTION_ID }) => void;
  /** Purpose of the account. Accounts that can't be used for it are disabled and show the reason. */
  checksType: AccountChecksType;
  showSpinner?: boolean;
  titleComponent?: ReactNode;
  addNewAccountOption?: boolean;
  disabled?: boolean;
  zIndex?: number;
};

const { apply, cancel, clear, newAccount, selectAccount } = commonMessages;
const labels = { apply, cancel, clear, newAccount, selectAccount };

const isTorvekOneAccount = ({ discriminator }: FundingTradingAccount) =>
  discriminator === TradingAccountDiscriminator.TORVEK_ONE;

function getAccountBadges(account: FundingTradingAccount) {
  if (isCryptoAccount(account)) return ['CRYPTO'];
  if (account.account_type?.includes('MT4')) return ['MT4'];
  return isTorvekOneAccount(account) ? ['TORVEK ONE'] : [];
}

/** Converts a trading account to the format that the account selector from page-kit expects. */
export const toSelectorAccount = (account: FundingTradingAccount): SelectorAccount => ({
  account_id: String(account.account_id),
  name: account.name,
  balance: account.balance,
  currency: account.currency,
  account_type: getAccountBadges(account),
});

/** Trading account dropdown for payments. */
export function AccountSelector({ accounts, selectedId, onSelect, checksType, ...selectProps }: Props) {
  const { locale } = useLocale();
  const flags = useCryptoRolloutFlags();
  const { hasFailed, retry } = useRollout();
  const find = (id: string) => accounts?.find(({ account_id }) => String(account_id) === id);
  const getDisabledReason = (account: FundingTradingAccount) => getAccountDisabledMessage(account, checksType, flags);
  // Transfer destinations don't need a "Try again" button, because they are never preselected and the list shows which
  // accounts are still being checked.
  const isWaitingForRollouts =
    hasFailed &&
    checksType !== 'transferDestination' &&
    selectedId === undefined &&
    accounts?.some((one) => getDisabledReason(one) === pendingReason);
  return (
    <>
      <KitAccountSelector
        {...selectProps}
        locale={locale}
        labels={labels}
        accounts={[...(accounts ?? [])]
          .sort((one, other) => Number(isTorvekOneAccount(one)) - Number(isTorvekOneAccount(other)))
          .map(toSelectorAccount)}
        selectedId={selectedId === undefined ? undefined : String(selectedId)}
        validateAccount={({ account_id }) => {
          const account = find(account_id);
          return account && getDisabledReason(account);
        }}
        onSelect={({ account_id }) => {
          if (account_id === NEW_ACCOUNT_OPTION_ID) return onSelect({ account_id: NEW_ACCOUNT_OPTION_ID });
          const account = find(account_id);
          return account && onSelect(account);
        }}
      />
      {isWaitingForRollouts && <LoadFailed onRetry={retry} />}
    </>
  );
}
