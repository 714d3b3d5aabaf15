import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { formatCurrencyNumber, GridBasis, Text, TextVariant, TextWeight } from '~/design-system/funding';
import { type FundingTradingAccount } from '../core/accounts/FundingTradingAccount';
import { useTradingAccounts } from '../core/accounts/useTradingAccounts';
import { useErrorHandling } from '../core/errors/useErrorHandling';
import { commonMessages } from '../core/locales/commonMessages';
import { LoadingPage } from '../core/pages/LoadingPage';
import { type FundingUser } from '../core/user/FundingUser';
import { FlowRoot, type FundingBootstrapProps } from './FlowRoot';
import { LoadFailed } from './LoadFailed';
import { useLoad } from './useLoad';

type CardScanProps = { onCardScan: (kind: string) => void };
export type DepositProps = FundingBootstrapProps &
  CardScanProps & {
    onNavbarClose: () => void;
    onRedirectToCardPayment: (account: FundingTradingAccount, user: FundingUser) => void;
  };
export type WithdrawalProps = FundingBootstrapProps & CardScanProps & { onClose: () => void };
export type TransferProps = FundingBootstrapProps & { onClose: () => void };

// The three screens, each with the choice of an account until its flow comes.

export function Deposit({ onNavbarClose, ...host }: DepositProps) {
  const { lang } = useLocale();
  return (
    <FlowRoot {...host} name="Deposit" title={lang(commonMessages.addFunds)} onClose={onNavbarClose}>
      <Accounts />
    </FlowRoot>
  );
}

export function Withdrawal(host: WithdrawalProps) {
  const { lang } = useLocale();
  return (
    <FlowRoot {...host} name="Withdrawal" title={lang(commonMessages.withdrawFunds)}>
      <Accounts />
    </FlowRoot>
  );
}

export function Transfer(host: TransferProps) {
  const { lang } = useLocale();
  return (
    <FlowRoot {...host} name="Transfer" title={lang(commonMessages.transfer)}>
      <Accounts />
    </FlowRoot>
  );
}

function Accounts() {
  const { locale } = useLocale();
  const { getTradingAccounts } = useTradingAccounts();
  const { withErrorHandling } = useErrorHandling();
  const { data: accounts, failed, retry } = useLoad(() => withErrorHandling(getTradingAccounts()), []);
  if (failed) return <LoadFailed onRetry={retry} />;
  if (!accounts) return <LoadingPage />;
  return (
    <View style={styles.list}>
      {accounts.map(({ account_id, name, balance, currency }) => (
        <View key={account_id} style={styles.row}>
          <Text weight={TextWeight.Medium}>{name}</Text>
          <Text variant={TextVariant.Secondary}>
            {formatCurrencyNumber(balance, { currencyCode: currency, locale, showCurrencyCode: true })}
          </Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { padding: 2 * GridBasis },
  row: { flexDirection: 'row', justifyContent: 'space-between', paddingVertical: 1.5 * GridBasis },
});
