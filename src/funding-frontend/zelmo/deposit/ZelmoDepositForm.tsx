import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { Button, ButtonSize, ButtonType, GridBasis, Text } from '~/design-system/funding';
import { commonMessages } from '../../core/locales/commonMessages';
import { useCurrentUser } from '../../core/user/UserProvider';
import { commonTextStyles } from '../../payment-methods/accounts/commonTextStyles';
import { NoAccounts } from '../../payment-methods/accounts/NoAccounts';
import { formatDays } from '../../payment-methods/methods/durations';
import { MethodSelect } from '../../payment-methods/methods/MethodSelect';
import { message } from '../../translations';
import { type ZelmoAccount, type ZelmoPaymentProvider } from '../accounts/zelmoAccount';
import { ZelmoAccountSelector } from '../accounts/ZelmoAccountSelector';
import { OtherErrors } from '../confirmation/OtherErrors';
import { type SetFieldErrors, type ZelmoFieldErrors } from '../fieldErrors';
import { getAllowedProviders, providerNamed } from './providers';

type Props = {
  accounts?: readonly ZelmoAccount[];
  isRefreshing: boolean;
  account?: ZelmoAccount;
  method?: ZelmoPaymentProvider;
  onAccountSelect: (account: ZelmoAccount) => void;
  onMethodSelect: (method: ZelmoPaymentProvider | undefined) => void;
  errors: ZelmoFieldErrors;
  setErrors: SetFieldErrors;
  isBusy: boolean;
  onSubmit: () => void;
};

/** Which account gets the money, and who brings it. */
export function ZelmoDepositForm({ accounts, isRefreshing, account, method, isBusy, onSubmit, ...form }: Props) {
  const { lang } = useLocale();
  const user = useCurrentUser();
  return (
    <View style={styles.step}>
      <NoAccounts accounts={accounts} reason={message('deposit.noAccount')} />
      <OtherErrors errors={form.errors} setErrors={form.setErrors} fields={['amount']} />
      <View>
        <ZelmoAccountSelector
          accounts={accounts}
          selected={account}
          checksType="deposit"
          onSelect={form.onAccountSelect}
          showSpinner={!user || !accounts || isRefreshing}
          disabled={isBusy || accounts?.length === 0}
          title={lang(commonMessages.depositTo)}
        />
        <MethodSelect
          titleComponent={
            <Text {...commonTextStyles.label} style={styles.title}>
              {lang(message('zelmo.deposit.availableMethods'))}
            </Text>
          }
          disabled={!account || !user || isBusy}
          selectedMethod={method}
          onSelect={(chosen) => form.onMethodSelect(providerNamed(chosen)?.method)}
          options={(user ? getAllowedProviders(account?.permissions) : []).map((provider) => {
            const { icon, label } = (user?.country_code === 'PL' && provider.inPoland) || provider;
            const isCard = provider.way === 'card';
            return {
              method: provider.method,
              icon,
              label: lang(label),
              processingTime: formatDays(lang, provider.time),
              recommended: isCard,
              restrictions: isCard,
            };
          })}
        />
        <View style={styles.button}>
          <Button
            type={ButtonType.Primary}
            size={ButtonSize.Medium}
            title={lang(commonMessages.continue).toUpperCase()}
            loading={isBusy || isRefreshing}
            disabled={!account || !method}
            onPress={onSubmit}
          />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  step: { gap: 2 * GridBasis, padding: 2 * GridBasis },
  title: { marginBottom: GridBasis },
  button: { marginTop: 4 * GridBasis },
});
