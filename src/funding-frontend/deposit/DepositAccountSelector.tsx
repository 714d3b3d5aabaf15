/*
 * Lets the user pick the account that receives the deposit, and puts notices above the dropdown if
 * the limit is used up or there is no account to choose. The accounts and the selection come from
 * the deposit's state, while selecting goes through `parameters.selectAccount`.
 */
import { StyleSheet } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis } from '~/design-system/funding';
import { commonMessages } from '../core/locales/commonMessages';
import { AccountSelector } from '../payment-methods/accounts/AccountSelector';
import { NoAccountsMessage } from '../payment-methods/accounts/NoAccountsMessage';
import { SelectorHeader } from '../payment-methods/accounts/SelectorHeader';
import { useDepositConfig } from '../payment-methods/DepositConfig';
import { message } from '../translations';
import { type DepositContentProps } from './DepositContentProps';
import { DepositLimitReached } from './DepositLimitReached';
import { type useDepositParameters } from './useDepositParameters';

/**
 * `parameters` is the result of `useDepositParameters`, handed in so that this component doesn't
 * run the hook a second time.
 */
type Props = DepositContentProps & { parameters: ReturnType<typeof useDepositParameters>; disabled: boolean };

/** Dropdown for the destination account. Disabled if the deposit limit is used up. */
export function DepositAccountSelector({ state, depositLimit, onCreateTradingAccount, parameters, disabled }: Props) {
  const { lang } = useLocale();
  const { showDepositLimit } = useDepositConfig();
  const { tradingAccounts, selectedAccount } = state.depositDetails;
  // Without a loaded limit, this is false, so a limit that is still loading doesn't block the
  // dropdown.
  const isLimitReached = !!depositLimit && !parameters.hasAllowance;
  // `showDepositLimit` governs only the notice. A used-up limit disables the dropdown even where
  // the notice is hidden.
  return (
    <>
      {showDepositLimit && isLimitReached && <DepositLimitReached />}
      <NoAccountsMessage accounts={tradingAccounts} reason={message('deposit.noAccount')} style={styles.notice} />
      <AccountSelector
        accounts={tradingAccounts}
        selectedId={selectedAccount?.account_id}
        checksType="deposit"
        onSelect={parameters.selectAccount}
        showSpinner={parameters.isLoading}
        disabled={disabled || isLimitReached}
        titleComponent={
          <SelectorHeader
            title={lang(commonMessages.depositTo)}
            buttonText={lang(commonMessages.newAccount)}
            // Disabled on phones, because the app can't open a new account during a deposit.
            isDisabled={!tradingAccounts || !onCreateTradingAccount}
            onButtonPress={() => onCreateTradingAccount?.()}
          />
        }
      />
    </>
  );
}

const styles = StyleSheet.create({ notice: { marginBottom: 2 * GridBasis } });
