/*
 * Loads the user's trading accounts and shows them as rows below the offers and the button for
 * adding an account. Both of these report changes through one callback, which increases a counter
 * that the loading hook depends on, so the list is fetched again. Until there is a list,
 * placeholders or an error with a retry button take its place.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GridBasis, Text, TextSize, TextVariant, TextWeight, useLocale, useTheme } from '~/design-system';
import { useTradingAccounts } from '~/funding-frontend';
import { AddAccountButton, AddMt5Account, PortalMarketingManager } from '~/hub';
import { Badge, BadgeType, Bone, formatMoney, LoadFailed, SkeletonContainer, useLoadData } from '~/page-kit';
import { HubProviders } from '../HubProviders';
import { PortalPage } from './PortalPage';

/** Page with offers, followed by the user's trading accounts and their balances. */
export const AccountsPage = () => (
  <HubProviders>
    <AccountList />
  </HubProviders>
);

/**
 * Separate from AccountsPage, so that its hooks and children run inside HubProviders.
 */
function AccountList() {
  const { lang } = useLocale();
  const trading = useTradingAccounts();
  // Only serves as a dependency of the load below: going from 0 to 1 triggers another request.
  const [refreshCount, setRefreshCount] = useState(0);
  // Reload the accounts on each visit, because balances change and a new account may take a while to appear.
  const { data: accounts, failed, retry } = useLoadData(() => trading.getTradingAccounts(true), [refreshCount]);
  // The updater form counts correctly even if an older copy of this callback is called.
  const refetchAccounts = () => setRefreshCount((count) => count + 1);
  // A list takes precedence over a failure: if accounts is set, neither the error nor the
  // placeholders appear. An empty array is truthy, so it leads to the message about no accounts
  // rather than to the placeholders.
  return (
    <PortalPage title={lang('common.accounts')}>
      <View style={styles.offers}>
        <PortalMarketingManager onAccountsChange={refetchAccounts} AddMt5Account={AddMt5Account} />
      </View>
      <View style={styles.offers}>
        <AddAccountButton onAccountsChange={refetchAccounts} />
      </View>
      {!accounts && (failed ? <LoadFailed onRetry={retry} /> : <LoadingRows />)}
      {accounts?.length === 0 && <Text variant={TextVariant.Secondary}>There are no accounts yet.</Text>}
      {accounts?.map((account) => (
        <AccountRow key={account.account_id} {...account} />
      ))}
    </PortalPage>
  );
}

type AccountRowProps = {
  name: string;
  /**
   * The ID shown to the user. The list uses account_id as its key instead.
   */
  display_account_id: string;
  /**
   * Stays a string and goes to formatMoney unchanged, together with the currency and the user's
   * locale.
   */
  balance: string;
  currency: string;
  /**
   * If missing, the row has no badge, as with false.
   */
  locked?: boolean;
};

function AccountRow({ name, display_account_id: id, balance, currency, locked }: AccountRowProps) {
  const { colors } = useTheme();
  const { locale } = useLocale();
  return (
    <View style={[styles.row, { backgroundColor: colors.backgroundPrimary }]}>
      <View style={styles.name}>
        <Text weight={TextWeight.Medium}>{name}</Text>
        <Text size={TextSize.size12} variant={TextVariant.Secondary}>
          {id}
        </Text>
      </View>
      {locked && <Badge label="Locked" type={BadgeType.Grey} />}
      <Text weight={TextWeight.Medium}>
        {formatMoney(balance, {
          currencyCode: currency,
          showCurrencySign: true,
          showCurrencyCode: true,
          locale,
        })}
      </Text>
    </View>
  );
}

const LoadingRows = () => (
  <SkeletonContainer style={styles.bones}>
    {[0, 1, 2].map((row) => (
      <Bone key={row} height={64} />
    ))}
  </SkeletonContainer>
);

/**
 * The name takes up the free width, which pushes the badge and balance to the end of the row.
 */
const styles = StyleSheet.create({
  offers: { marginBottom: 2 * GridBasis },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2 * GridBasis,
    padding: 2 * GridBasis,
    marginBottom: GridBasis,
    borderRadius: GridBasis,
  },
  name: { flex: 1 },
  bones: { gap: GridBasis },
});
