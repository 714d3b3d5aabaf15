import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, ButtonSize, ButtonType } from '~/design-system/hub';
import { useLoadData } from '~/page-kit';
import { useAccounts } from '../shell/core/accounts/useAccounts';
import { useShowCustomerService } from '../shell/marketing/CustomerServiceModal';
import { useAddAccountTitle } from './AccountHeaderSection';
import { ResponsiveAddNewAccount } from './ResponsiveAddNewAccount';

const noAccounts: readonly never[] = [];

/** Button that opens the account form with all platforms available in the user's division. */
export function AddAccountButton({ onAccountsChange }: { onAccountsChange: () => void }) {
  const { getAccounts } = useAccounts();
  const showCustomerService = useShowCustomerService();
  const [isOpen, setIsOpen] = useState(false);
  // Loads the user's accounts, which are usually cached. If the request fails, the form still opens, but then only the
  // back end checks for duplicate names and the account limit.
  const { data, failed } = useLoadData(() => getAccounts(), [isOpen]);
  return (
    <View style={styles.button}>
      <Button
        type={ButtonType.Primary}
        size={ButtonSize.Medium}
        title={useAddAccountTitle()}
        stretch={false}
        onPress={() => setIsOpen(true)}
      />
      {isOpen && (data || failed) && (
        <ResponsiveAddNewAccount
          visible
          accounts={data?.marl?.map(({ alias = '', ...account }) => ({ ...account, name: alias })) ?? noAccounts}
          mt5Accounts={data?.mt5}
          popCustomerServiceModal={showCustomerService}
          onAccountsChange={onAccountsChange}
          onClose={() => setIsOpen(false)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ button: { alignSelf: 'flex-start' } });
