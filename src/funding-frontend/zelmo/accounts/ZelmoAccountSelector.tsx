/*
 * Adapts the shared account dropdown to `ZelmoAccount` objects. The accounts are sorted by balance
 * and reduced to the fields the dropdown displays. Its callbacks hand back only an id, which is
 * looked up in the original list, so the caller receives the full account.
 */
import { StyleSheet } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis, Text } from '~/design-system/funding';
import { AccountSelector } from '~/page-kit';
import { commonMessages } from '../../core/locales/commonMessages';
import { type AccountChecksType } from '../../payment-methods/accounts/accountChecks';
import { commonTextStyles } from '../../payment-methods/accounts/commonTextStyles';
import { type ZelmoAccount } from './zelmoAccount';
import { getAccountDisabledMessage, sortAccountsByBalance } from './zelmoAccountRules';

type Props = {
  /** Undefined while the accounts are loading. */
  accounts?: readonly ZelmoAccount[];
  selected?: ZelmoAccount;
  onSelect: (account: ZelmoAccount) => void;
  /** Determines which accounts can be selected. All other accounts show the reason why they can't. */
  checksType: AccountChecksType;
  showSpinner?: boolean;
  title: string;
  disabled?: boolean;
  zIndex?: number;
};

const { apply, cancel, clear, newAccount, selectAccount } = commonMessages;
/**
 * Built once outside the component, so the dropdown gets the same object on every render.
 */
const labels = { apply, cancel, clear, newAccount, selectAccount };

/** Dropdown for the user's accounts at the Polish division. */
export function ZelmoAccountSelector({ accounts, selected, onSelect, checksType, title, ...selector }: Props) {
  const { locale } = useLocale();
  // The dropdown uses string ids, so the account's id is converted before comparing; a strict
  // comparison with a numeric id would never match.
  const find = (id: string) => accounts?.find(({ account_id }) => String(account_id) === id);
  return (
    <AccountSelector
      {...selector}
      aria-label={title}
      titleComponent={
        <Text {...commonTextStyles.label} style={styles.title}>
          {title}
        </Text>
      }
      locale={locale}
      labels={labels}
      accounts={sortAccountsByBalance(accounts ?? []).map((account) => ({
        account_id: String(account.account_id),
        name: account.account_name,
        account_type: [account.platform],
        balance: account.balance ?? undefined,
        currency: account.currency,
      }))}
      selectedId={selected && String(selected.account_id)}
      validateAccount={({ account_id }) => {
        const account = find(account_id);
        // Returns the reason why the account can't be chosen under `checksType`. An id that isn't
        // in the list yields undefined, hence no message.
        return account && getAccountDisabledMessage(account, checksType);
      }}
      onSelect={({ account_id }) => {
        const account = find(account_id);
        // Ignores an id that is no longer in `accounts`, so `onSelect` never receives undefined.
        if (account) onSelect(account);
      }}
    />
  );
}

const styles = StyleSheet.create({ title: { marginBottom: GridBasis } });
