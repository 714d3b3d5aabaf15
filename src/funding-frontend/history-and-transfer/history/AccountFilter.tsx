/*
 * Lets the user narrow the funding history to one trading account or to all of them. While the
 * accounts load, placeholder bones take the selector's place, and a failed load shows a retry
 * instead. The selector identifies accounts by string ids, whereas the parent holds a number, so
 * ids are converted in both directions. The parent owns the selection: a choice only calls
 * `onChange`, and the header changes once the new `account` comes back.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis, Icon, IconName } from '~/design-system/funding';
import {
  AccountSelectorOption,
  Bone,
  LoadFailed,
  ResponsiveSelect,
  type SelectorAccount,
  useLoadData,
  useResponsive,
} from '~/page-kit';
import { useTradingAccounts } from '../../core/accounts/useTradingAccounts';
import { useErrorHandling } from '../../core/errors/useErrorHandling';
import { commonMessages } from '../../core/locales/commonMessages';
import { useLogger } from '../../core/logging/useLogger';
import { toSelectorAccount } from '../../payment-methods/accounts/AccountSelector';
import { ALL_ACCOUNTS } from './historyQuery';
import { LabelledFilter } from './LabelledFilter';

type Props = { account: number; onChange: (account: number) => void };

const labels = { newAccount: commonMessages.newAccount, cancel: commonMessages.cancel };

export function AccountFilter({ account, onChange }: Props) {
  const { lang, locale } = useLocale();
  const { isSmallOrLess, isMediumOrLess } = useResponsive();
  const { getTradingAccounts } = useTradingAccounts();
  const { withErrorHandling } = useErrorHandling();
  const { logError } = useLogger();
  const { data, failed, retry } = useLoadData(async () => {
    try {
      return await withErrorHandling(getTradingAccounts());
    } catch (error) {
      logError('[FF] Funding History Filters data fetch error', error);
      // Rethrown so that the load counts as failed. If the error ended here, there would be
      // neither data nor a failure, and the bones would stay without a way to retry.
      throw error;
    }
  }, []);

  // This entry has the same shape as a real account, so it is listed, found and selected in the
  // same way.
  const all: SelectorAccount = { account_id: String(ALL_ACCOUNTS), name: lang(commonMessages.all) };
  // Undefined until the data has arrived, which is what keeps the bones visible. An empty response
  // still gives a list with one entry, the one for all accounts.
  const accounts = data && [all, ...data.map(toSelectorAccount)];
  // Finds nothing if the selected account isn't among the loaded ones. The header then falls back
  // to the entry for all accounts.
  const find = (id: string) => accounts?.find(({ account_id }) => account_id === id);
  const option = { smallMode: true, locale, labels };
  return (
    <LabelledFilter
      title={lang(commonMessages.account)}
      width={(isSmallOrLess && '100%') || (isMediumOrLess ? '49%' : '34%')}
      zIndex={4}
    >
      {failed && <LoadFailed onRetry={retry} />}
      {!failed && !accounts && (
        <View style={styles.loading}>
          <Bone width={100} />
          <Bone width={20} />
        </View>
      )}
      {accounts && (
        <ResponsiveSelect
          aria-label={lang(commonMessages.account)}
          drawerTitle={lang(commonMessages.selectAccount)}
          options={accounts.map(({ account_id, name }) => ({ value: account_id, label: name }))}
          selectedValues={[String(account)]}
          // The last visible row is cut in half to show that the list can be scrolled.
          maxSelectItems={6.5}
          onSelection={([id]) => id !== undefined && onChange(Number.parseInt(id, 10))}
          labels={labels}
          headerRenderer={(isOpen) => (
            <View testID="account-selector" style={styles.header}>
              <AccountSelectorOption {...option} header account={find(String(account)) ?? all} />
              <Icon name={isOpen ? IconName.ChevronUp : IconName.ChevronDown} />
            </View>
          )}
          optionRenderer={({ option: { value } }) => <AccountSelectorOption {...option} account={find(value)} />}
        />
      )}
    </LabelledFilter>
  );
}

const styles = StyleSheet.create({
  loading: {
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: GridBasis,
  },
  header: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingRight: 1.5 * GridBasis },
});
