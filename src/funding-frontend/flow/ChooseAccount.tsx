/*
 * Loads the trading accounts and lets the user pick one. The selection is derived on each render
 * from the user's choice, the host's account and the loaded list, so it needs no update when
 * loading ends.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis } from '~/design-system/funding';
import { getAccountByInitialId } from '../core/accounts/FundingTradingAccount';
import { useTradingAccounts } from '../core/accounts/useTradingAccounts';
import { useErrorHandling } from '../core/errors/useErrorHandling';
import { commonMessages } from '../core/locales/commonMessages';
import { AccountSelector } from '../ui-kit/account-selector/AccountSelector';
import { LoadFailed } from './LoadFailed';
import { useLoad } from './useLoad';

/**
 * These are untranslated messages, so the selector gets the locale along with them.
 */
const labels = {
  apply: commonMessages.apply,
  cancel: commonMessages.cancel,
  clear: commonMessages.clear,
  newAccount: commonMessages.newAccount,
  selectAccount: commonMessages.selectAccount,
};

/** The first step of every flow: one of the fund's accounts, at first the one that the host has named. */
export function ChooseAccount({ initialAccountId }: { initialAccountId: string | null }) {
  const { locale } = useLocale();
  const { getTradingAccounts } = useTradingAccounts();
  const { withErrorHandling } = useErrorHandling();
  // `accounts` is undefined until loading succeeds, which is what shows the spinner. An empty list
  // counts as loaded.
  const { data: accounts, failed, retry } = useLoad(() => withErrorHandling(getTradingAccounts()), []);
  const [chosenId, choose] = useState<string>();
  // The user's choice wins, then the host's account, then the first in the list. With accounts 7
  // and 9 and a host that names 9, "9" is selected until the user picks "7". IDs are compared as
  // strings, hence the conversions below. An empty list selects nothing.
  const initial = getAccountByInitialId(accounts, initialAccountId) ?? accounts?.[0];
  if (failed) return <LoadFailed onRetry={retry} />;
  return (
    <View style={styles.step}>
      <AccountSelector
        accounts={accounts?.map((account) => ({
          ...account,
          account_id: String(account.account_id),
          account_type: [],
        }))}
        selectedId={chosenId ?? (initial && String(initial.account_id))}
        onSelect={({ account_id }) => choose(account_id)}
        showSpinner={!accounts}
        locale={locale}
        labels={labels}
      />
    </View>
  );
}

const styles = StyleSheet.create({ step: { padding: 2 * GridBasis } });
