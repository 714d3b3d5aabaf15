import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { Button, ButtonSize, ButtonType, GridBasis, Text } from '~/design-system/funding';
import { commonMessages } from '../../core/locales/commonMessages';
import { useCurrentUser } from '../../core/user/UserProvider';
import { commonTextStyles } from '../../payment-methods/accounts/commonTextStyles';
import { NoAccountsMessage } from '../../payment-methods/accounts/NoAccountsMessage';
import { formatDuration } from '../../payment-methods/methods/durations';
import { PaymentMethodSelect } from '../../payment-methods/methods/PaymentMethodSelect';
import { message } from '../../translations';
import { type ZelmoAccount, type ZelmoPaymentProvider } from '../accounts/zelmoAccount';
import { ZelmoAccountSelector } from '../accounts/ZelmoAccountSelector';
import { NonFieldErrors } from '../confirmation/NonFieldErrors';
import { type SetFieldErrors, type ZelmoFieldErrors } from '../fieldErrors';
import { findPaymentProvider, getAllowedPaymentProviders } from './paymentProviders';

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

/** Step for selecting the account and the payment method. */
export function ZelmoDepositForm({ accounts, isRefreshing, account, method, isBusy, onSubmit, ...form }: Props) {
  const { lang } = useLocale();
  const user = useCurrentUser();
  const providers = user ? getAllowedPaymentProviders(account?.permissions) : [];
  return (
    <View style={styles.step}>
      <NoAccountsMessage accounts={accounts} reason={message('deposit.noAccount')} />
      <NonFieldErrors errors={form.errors} setErrors={form.setErrors} fields={['amount']} />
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
        <PaymentMethodSelect
          titleComponent={
            <Text {...commonTextStyles.label} style={styles.title}>
              {lang(message('zelmo.deposit.availableMethods'))}
            </Text>
          }
          disabled={!account || !user || isBusy}
          selectedMethod={method}
          onSelect={(chosen) => form.onMethodSelect(findPaymentProvider(chosen)?.method)}
          options={providers.map((provider) => {
            const { icon, label } = (user?.country_code === 'PL' && provider.inPoland) || provider;
            const isCard = provider.nextStep === 'card';
            return {
              method: provider.method,
              icon,
              label: lang(label),
              processingTime: formatDuration(lang, provider.time),
              recommended: isCard,
              restrictions: isCard,
            };
          })}
          bottomMessage={
            user &&
            account &&
            providers.length === 0 && (
              <Text style={styles.noMethods}>{lang(message('common.paymentMethods.noneAvailable'))}</Text>
            )
          }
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
  noMethods: { marginTop: GridBasis },
  button: { marginTop: 4 * GridBasis },
});
