/*
 * Loads the bank accounts and shows them below a title, or offers a retry if the request fails.
 * The list is built from two sources: the accounts of the list request and a map of accounts that
 * were loaded individually afterwards. `toListedBankAccounts` merges them on each render, so an
 * entry that calls `updateBankAccount` gets its fuller data back through the list.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis, Text, TextSize, TextWeight } from '~/design-system/funding';
import { FundingHubComponentHeader, LoadFailed, useLoadData, useResponsive } from '~/page-kit';
import { useAnalytics } from '../../core/analytics/AnalyticsProvider';
import { events } from '../../core/analytics/events';
import { useErrorHandling } from '../../core/errors/useErrorHandling';
import { FundingAppBarMessages } from '../../ui-kit/appBarMessages';
import { type BankAccount } from '../records/bankAccount';
import { BankAccountPageMessages } from '../records/bankAccountMessages';
import { sortBankAccountsById } from '../records/bankAccountRules';
import { useBankAccounts } from '../records/useBankAccounts';
import { AddBankAccountButton } from './AddBankAccountButton';
import { BankAccountList, type ListedBankAccount } from './BankAccountList';

type Props = {
  /** Whether to use the portal's layout. */
  isHub?: boolean;
  /** Hides the add button above the list. An empty list still has one. */
  isNotRFFUser?: boolean;
};

/** Page with the user's bank accounts, newest first. */
export function BankAccountPage({ isHub = false, isNotRFFUser = false }: Props) {
  const { track } = useAnalytics();
  const { withErrorHandling } = useErrorHandling();
  const { getBankAccounts } = useBankAccounts();
  const { isSmallOrLess } = useResponsive();
  const reportView = useEffectEvent(() => void track(events.BANK_ACCOUNT_LIST_PAGE));
  useEffect(() => reportView(), []);

  const { data, failed, retry } = useLoadData(() => withErrorHandling(getBankAccounts()), []);
  // Accounts loaded individually, by ID. Being in this map is what marks an account as having
  // details. The map is kept at page level, so the details outlive a collapsed entry.
  const [detailed, setDetailed] = useState<ReadonlyMap<number, BankAccount>>(new Map());
  const accounts = data && toListedBankAccounts(data, detailed);
  // Builds a new map, because React ignores an update that returns the same object. Starting from
  // `current` keeps earlier results: if 9 is stored and 6 arrives, the map holds both.
  const updateBankAccount = (account: BankAccount) =>
    setDetailed((current) => new Map(current).set(account.account_id, account));

  // False until the accounts have arrived, and also for an empty list, which brings its own add
  // button.
  const canAdd = !!accounts?.length && !isNotRFFUser;
  return (
    <View testID="bankAccountProfilePage" style={[styles.page, { maxWidth: isHub ? 600 : 500 }]}>
      <View style={isSmallOrLess ? styles.stacked : styles.row}>
        <View>
          <Title isHub={isHub} />
        </View>
        {canAdd && (
          <View>
            <AddBankAccountButton isInHeader />
          </View>
        )}
      </View>
      {failed ? (
        <LoadFailed onRetry={retry} />
      ) : (
        <BankAccountList bankAccounts={accounts ?? null} updateBankAccount={updateBankAccount} />
      )}
    </View>
  );
}

function toListedBankAccounts(accounts: readonly BankAccount[], detailed: ReadonlyMap<number, BankAccount>) {
  const list = accounts.map((account): ListedBankAccount => {
    const details = detailed.get(account.account_id);
    // The individually loaded account replaces the one from the list as a whole, so its fields
    // aren't mixed with older ones. Once account 9 has been loaded, its `hasDetails` is true,
    // while accounts missing from the map keep false.
    return { ...(details ?? account), hasDetails: !!details };
  });
  // Sorts in place, which is harmless to `data` because `map` has created a new array.
  sortBankAccountsById(list);
  return list;
}

function Title({ isHub }: { isHub: boolean }) {
  const { lang } = useLocale();
  const title = lang(BankAccountPageMessages.bankAccountPageTitle);
  if (isHub)
    return (
      <FundingHubComponentHeader
        primaryTitle={title}
        secondaryTitle={lang(FundingAppBarMessages.appBarFundingManageFunds)}
      />
    );
  return (
    <Text role="heading" aria-level={1} size={TextSize.size24} weight={TextWeight.Medium}>
      {title}
    </Text>
  );
}

const styles = StyleSheet.create({
  page: { width: '100%', alignSelf: 'center', gap: 2 * GridBasis },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    gap: GridBasis,
  },
  stacked: { gap: 2 * GridBasis },
});
