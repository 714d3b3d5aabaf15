/*
 * Connects the PayPal part of the withdrawal state to the amount page. On mount, the saved
 * accounts come from the draft or the server, and SET_CHOICE stores them next to the selected
 * account. A new account's address is held locally while the user types and reaches the page as
 * part of the paypal prop. The state takes it over when CONFIRM_AMOUNT is dispatched with that
 * account.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { LoadFailed, useLoadData } from '~/page-kit';
import { useAjax } from '../../core/api/useAjax';
import { useErrorHandling } from '../../core/errors/useErrorHandling';
import { type PaypalAccount } from '../methods/WithdrawalDraft';
import { validateEmailAddress } from '../rules/validateEmailAddress';
import { getWithdrawalDraft, type WithdrawalStepProps } from '../state/withdrawalState';
import { WithdrawalAmountPage } from '../steps/WithdrawalAmountPage';
import { NewPaypalAccountForm } from './NewPaypalAccountForm';
import { PaypalAccountSelector } from './PaypalAccountSelector';

/** Option for a new account, which is identified by its e-mail address. */
const otherPaypalAccount: PaypalAccount = { id: 0 };

/** Lists accounts in the given currency first, then the option for a new account, then the remaining accounts. */
export function getPaypalAccountOptions(accounts: readonly PaypalAccount[], currency: string): PaypalAccount[] {
  const canBePaid = (account: PaypalAccount) => account.currency === currency;
  // The new-account option separates the selectable accounts from the disabled ones. Without saved
  // accounts, it is the only option.
  return [...accounts.filter(canBePaid), otherPaypalAccount, ...accounts.filter((account) => !canBePaid(account))];
}

/** Step for entering the amount and selecting a saved or new PayPal account. */
export function WithdrawalPaypalStep(props: WithdrawalStepProps) {
  const { state, dispatch } = props;
  const { account, paypal: selected } = getWithdrawalDraft(state);
  const { data: accounts, failed, retry } = usePaypalAccounts(state);
  // False as long as nothing is selected, because undefined is not equal to 0.
  const isOther = selected?.id === otherPaypalAccount.id;
  // CONFIRM_AMOUNT saves the address in the choice. If the method keeps its choice on
  // BACK_TO_DETAILS, the field starts with that address instead of an empty one.
  const [email, setEmail] = useState((isOther && selected.email) || '');

  // As an effect event, this can use the current dispatch without being a dependency of the effect
  // below.
  const storeAccounts = useEffectEvent((paypalAccounts: PaypalAccount[] | readonly PaypalAccount[]) =>
    dispatch({ type: 'SET_CHOICE', payload: { paypalAccounts } }),
  );
  useEffect(() => {
    if (accounts) storeAccounts(accounts);
  }, [accounts]);

  const choose = (chosen: PaypalAccount) => {
    // The initial value of useState isn't applied again on a new selection, so the address has to
    // be cleared here.
    setEmail('');
    dispatch({ type: 'SET_CHOICE', payload: { paypal: { ...chosen } } });
  };
  // The two destination flags belong together: with nothing selected, isDestinationComplete is
  // true but isDestinationChosen is false. A saved account is complete at once, a new one only
  // with a valid, non-empty address.
  return (
    <WithdrawalAmountPage
      {...props}
      isDestinationChosen={!!selected}
      isDestinationComplete={!isOther || validateEmailAddress(email)}
      paypal={isOther ? { ...selected, email } : selected}
      renderDestination={() => (
        <>
          {failed ? (
            <LoadFailed onRetry={retry} />
          ) : (
            <PaypalAccountSelector
              accounts={accounts}
              selected={selected}
              onSelect={choose}
              validCurrency={account.currency}
            />
          )}
          {/* Some keyboards add a space after an autocompleted address. */}
          {isOther && <NewPaypalAccountForm email={email} onChange={(text) => setEmail(text.trim())} />}
        </>
      )}
    />
  );
}

type PaypalAccountsResponse = { accounts?: { id: number | string; email?: string; currency: string }[] } | undefined;

/** Loads the saved PayPal accounts. Omits those without an e-mail address, because they can't be paid. */
function usePaypalAccounts(state: WithdrawalStepProps['state']) {
  const { account, paypalAccounts: loadedAccounts } = getWithdrawalDraft(state);
  const { get } = useAjax();
  const { withErrorHandling } = useErrorHandling();
  return useLoadData(async () => {
    // The stored list was sorted for the current account's currency. GO_TO_INIT_PARAMS drops the
    // method step and this list with it, so a different account doesn't inherit the order.
    if (loadedAccounts) return loadedAccounts;
    const response = await withErrorHandling(get<PaypalAccountsResponse>('api/v1/paypal/accounts'));
    // An empty address is dropped like a missing one. This matters for the selector, which treats
    // an account without an address as the new-account option.
    const accountsWithEmail = response?.accounts?.filter(({ email }) => email) ?? [];
    return (
      response &&
      getPaypalAccountOptions(
        accountsWithEmail.map(({ id, email, currency }) => ({ id: Number(id), email, currency })),
        account.currency,
      )
    );
  }, []);
}
