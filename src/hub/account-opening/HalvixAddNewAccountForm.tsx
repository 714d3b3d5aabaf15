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

const none: readonly never[] = [];
const options = [AccountPlatform.MT5];

/** Opens an MT5 account from the app. */
export function HalvixAddNewAccountForm({ onExit }: HalvixAddNewAccountFormProps) {
  const { colors } = useTheme();
  // Until the host has taken the screen away, a second exit would close the one below it.
  const hasLeft = useRef(false);
  const leave = (created: boolean) => {
    if (hasLeft.current) return;
    hasLeft.current = true;
    onExit(created);
  };
  return (
    <View style={[styles.screen, { backgroundColor: colors.backgroundTertiary }]}>
      <View style={{ backgroundColor: colors.backgroundPrimary }}>
        <NavigationBar isLastStep isFirstStep={false} label={useAddAccountTitle()} onClose={() => leave(false)} />
      </View>
      <View style={styles.form}>
        <LazyAddNewAccountForm
          accounts={none}
          mt5Accounts={none}
          options={options}
          displayHeader={false}
          onClose={leave}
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
