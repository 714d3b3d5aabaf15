import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { GridBasis, useTheme } from '~/design-system/hub';
import { NavigationBar } from '~/page-kit';
import { useAddAccountTitle } from './AccountHeaderSection';
import { AccountPlatform } from './AccountPlatform';
import { LazyAddNewAccountForm } from './LazyAddNewAccountForm';

export type HalvixAddNewAccountFormProps = {
  /** Hears whether an account was created. */
  onExit: (created: boolean) => void;
};

const noAccounts: readonly never[] = [];
const options = [AccountPlatform.MT5];

/** Opens an MT5 account from the app. */
export function HalvixAddNewAccountForm({ onExit }: HalvixAddNewAccountFormProps) {
  const { colors } = useTheme();
  // Until the host has taken the screen away, a second exit would close the one below it.
  const hasExited = useRef(false);
  const exit = (created: boolean) => {
    if (hasExited.current) return;
    hasExited.current = true;
    onExit(created);
  };
  return (
    <View style={[styles.screen, { backgroundColor: colors.backgroundTertiary }]}>
      <View style={{ backgroundColor: colors.backgroundPrimary }}>
        <NavigationBar isLastStep isFirstStep={false} label={useAddAccountTitle()} onClose={() => exit(false)} />
      </View>
      <View style={styles.form}>
        <LazyAddNewAccountForm
          accounts={noAccounts}
          mt5Accounts={noAccounts}
          options={options}
          displayHeader={false}
          onClose={exit}
          popCustomerServiceModal={() => undefined}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  form: { flex: 1, minHeight: 0, alignItems: 'center', paddingTop: 2 * GridBasis },
});
