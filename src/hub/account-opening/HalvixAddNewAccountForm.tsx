import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { GridBasis, useTheme } from '~/design-system/hub';
import { NavigationBar } from '~/page-kit';
import { useAddAccountTitle } from './AccountHeaderSection';
import { AccountPlatform } from './AccountPlatform';
import { LazyAddNewAccountForm } from './LazyAddNewAccountForm';

export type HalvixAddNewAccountFormProps = {
  /** Called when the form closes. `created` is true if an account was opened. */
  onExit: (created: boolean) => void;
};

const noAccounts: readonly never[] = [];
const options = [AccountPlatform.MT5];

/** Full-screen MT5 account form in the app. */
export function HalvixAddNewAccountForm({ onExit }: HalvixAddNewAccountFormProps) {
  const { colors } = useTheme();
  // Prevents a second call to `onExit` before the host removes this screen. The second call would also close the screen
  // below.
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
