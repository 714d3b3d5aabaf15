/*
 * Chooses between three views: a skeleton while the accounts are null, an invitation to add one if
 * the array is empty, and otherwise one entry per account in the order received. The ID of the
 * open entry is kept here and not in the entries, so opening one closes the other. An account that
 * an entry loads goes up through `updateBankAccount` to the owner of the array.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis, Text, TextAlign, TextSize, TextVariant, TextWeight, useTheme } from '~/design-system/funding';
import { Bone, SkeletonContainer, useLocation } from '~/page-kit';
import { type BankAccount } from '../records/bankAccount';
import { BankAccountPageMessages } from '../records/bankAccountMessages';
import { isConfirmed } from '../records/bankAccountRules';
import { AddBankAccountButton } from './AddBankAccountButton';
import { BankAccountListEntry } from './BankAccountListEntry';
import { NoBankAccountsIllustration } from './NoBankAccountsIllustration';

/** `hasDetails` is true once the account has been loaded individually, because lists don't include the statements. */
export type ListedBankAccount = BankAccount & { hasDetails: boolean };

type Props = {
  /** Null while the accounts are loading. */
  bankAccounts: readonly ListedBankAccount[] | null;
  /**
   * Receives an account that an entry has loaded individually. The list keeps no copy, so the
   * owner must pass the account back in `bankAccounts` for the change to show.
   */
  updateBankAccount: (account: BankAccount) => void;
};

/** List with at most one expanded account. Initially, this is the account specified in the navigation state. */
export function BankAccountList({ bankAccounts, updateBankAccount }: Props) {
  const { state } = useLocation();
  // The navigation state is read only on mount, because `useState` ignores its argument on later
  // renders. The hook runs before the early returns, so the ID survives the skeleton: `{
  // bankAccountId: 7 }` opens account 7 once the list arrives. An ID that matches no account
  // leaves the entries closed.
  const [openId, setOpenId] = useState((state as { bankAccountId?: number } | null)?.bankAccountId);
  if (!bankAccounts) return <BankAccountListSkeleton />;
  if (bankAccounts.length === 0) return <NoBankAccounts />;
  // With account 7 open, pressing 7 clears the ID and pressing 9 replaces it. Confirmed accounts
  // count as having details straight from the list, because their entries don't request any.
  return (
    <View testID="bankAccountProfileList">
      {bankAccounts.map((account) => (
        <BankAccountListEntry
          key={account.account_id}
          bankAccount={account}
          expanded={account.account_id === openId}
          onClick={(id) => setOpenId(id === openId ? undefined : id)}
          updateBankAccount={updateBankAccount}
          hasDetails={isConfirmed(account.status) || account.hasDetails}
        />
      ))}
    </View>
  );
}

const BankAccountListSkeleton = () => (
  <SkeletonContainer>
    {[0, 1, 2].map((row) => (
      <BankAccountListEntrySkeleton key={row} />
    ))}
  </SkeletonContainer>
);

export function BankAccountListEntrySkeleton() {
  const { colors } = useTheme();
  return (
    <View testID="bankAccountProfileSkeleton" style={[styles.skeleton, { backgroundColor: colors.backgroundPrimary }]}>
      <View>
        <Bone width={120} height={17} />
        <View style={styles.bones}>
          <Bone width={30} height={17} />
          <Bone width={68} height={17} />
          <Bone width={67} height={17} />
        </View>
      </View>
      <View style={styles.lower}>
        <Bone width={24} height={17} />
      </View>
    </View>
  );
}

function NoBankAccounts() {
  const { lang } = useLocale();
  return (
    <View style={styles.empty}>
      <NoBankAccountsIllustration />
      <Text
        testID="emptyBankAccountList"
        size={TextSize.size18}
        weight={TextWeight.Bold}
        variant={TextVariant.Secondary}
        align={TextAlign.Center}
        style={styles.emptyTitle}
      >
        {lang(BankAccountPageMessages.bankAccountPageEmptyProfilesList)}
      </Text>
      <Text variant={TextVariant.Secondary} align={TextAlign.Center}>
        {lang(BankAccountPageMessages.bankAccountPageEmptyProfilesDescription)}
      </Text>
      <View style={styles.add}>
        <AddBankAccountButton />
      </View>
    </View>
  );
}

/**
 * The skeleton's height includes its padding: 66 - 12 - 8 leaves 46 for the left column, which
 * needs 17 + 8 + 17 = 42. Taller bones would need a taller row.
 */
const styles = StyleSheet.create({
  skeleton: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    height: 66,
    marginTop: GridBasis,
    paddingTop: 12,
    paddingBottom: 8,
    paddingHorizontal: 16,
    borderRadius: 4,
  },
  bones: { flexDirection: 'row', gap: 4, marginTop: 8 },
  lower: { marginTop: 12 },
  empty: { alignItems: 'center' },
  emptyTitle: { maxWidth: 500, marginTop: 16 },
  add: { marginTop: 2 * GridBasis },
});
