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
  /** Nothing while they load. */
  accounts?: readonly FundingTradingAccount[] | null;
  selectedId?: number | string;
  /** Gets the account; of the entry that opens a new one, only its id. */
  onSelect: (account: FundingTradingAccount | { account_id: typeof NEW_ACCOUNT_OPTION_ID }) => void;
  /** What the account is chosen for: those that can't be used say why. */
  checksType: AccountChecksType;
  showSpinner?: boolean;
  titleComponent?: ReactNode;
  addNewAccountOption?: boolean;
  disabled?: boolean;
  zIndex?: number;
};

const { apply, cancel, clear, newAccount, selectAccount } = commonMessages;
const labels = { apply, cancel, clear, newAccount, selectAccount };

const isTorvekOne = ({ discriminator }: FundingTradingAccount) =>
  discriminator === TradingAccountDiscriminator.TORVEK_ONE;

function getAccountBadges(account: FundingTradingAccount) {
  if (isCryptoAccount(account)) return ['CRYPTO'];
  if (account.account_type?.includes('MT4')) return ['MT4'];
  return isTorvekOne(account) ? ['TORVEK ONE'] : [];
}

/** As the pieces of the kit show it. */
export const toSelectorAccount = (account: FundingTradingAccount): SelectorAccount => ({
  account_id: String(account.account_id),
  name: account.name,
  balance: account.balance,
  currency: account.currency,
  account_type: getAccountBadges(account),
});

/** The choice of one of the user's trading accounts for a payment. */
export function AccountSelector({ accounts, selectedId, onSelect, checksType, ...selectProps }: Props) {
  const { locale } = useLocale();
  const flags = useCryptoRolloutFlags();
  const { hasFailed, retry } = useRollout();
  const find = (id: string) => accounts?.find(({ account_id }) => String(account_id) === id);
  const getDisabledReason = (account: FundingTradingAccount) => getAccountDisabledMessage(account, checksType, flags);
  // Where a transfer goes nobody chooses but the customer, and the list says which account has to wait.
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
          .sort((one, other) => Number(isTorvekOne(one)) - Number(isTorvekOne(other)))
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
