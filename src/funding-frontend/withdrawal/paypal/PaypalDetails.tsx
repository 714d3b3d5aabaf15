/*
 * Lets the user pick a PayPal account or type the address of another one, and hands the result to
 * AmountPage. The accounts are loaded once, put in order and dispatched into the draft, where a
 * later mount finds them. The selection lives in the draft as well, but a typed address stays in
 * local state and is merged into the paypal prop on each render.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { LoadFailed, useLoad } from '~/page-kit';
import { useAjax } from '../../core/api/useAjax';
import { useErrorHandling } from '../../core/errors/useErrorHandling';
import { type PaypalAccount } from '../methods/Draft';
import { validateEmailAddress } from '../rules/validateEmailAddress';
import { draftOf, type WithdrawalStepProps } from '../state/withdrawalState';
import { AmountPage } from '../steps/AmountPage';
import { NewPaypalAccountForm } from './NewPaypalAccountForm';
import { PaypalAccountSelector } from './PaypalAccountSelector';

/** Stands for an account that is named by its address. */
const otherAccount: PaypalAccount = { id: 0 };

/** Those that can be paid, then the entry for another one, then the rest. */
export function orderPaypalAccounts(accounts: readonly PaypalAccount[], currency: string): PaypalAccount[] {
  const canBePaid = (account: PaypalAccount) => account.currency === currency;
  // Both filters keep the given order within their group. For 'USD', accounts 1 (EUR), 2 (USD) and
  // 3 (USD) become 2, 3, 0, 1.
  return [...accounts.filter(canBePaid), otherAccount, ...accounts.filter((account) => !canBePaid(account))];
}

/** The PayPal account that gets the money, on file or not, and the amount. */
export function PaypalDetails(props: WithdrawalStepProps) {
  const { state, dispatch } = props;
  const { account, paypal: selected } = draftOf(state);
  const { data: accounts, failed, retry } = usePaypalAccounts(state);
  const isOther = selected?.id === otherAccount.id;
  // Read on mount only, so an address already in the draft fills the field again. Later changes to
  // selected don't reach it.
  const [email, setEmail] = useState((isOther && selected.email) || '');

  const keep = useEffectEvent((paypalAccounts: PaypalAccount[] | readonly PaypalAccount[]) =>
    dispatch({ type: 'SET_CHOICE', payload: { paypalAccounts } }),
  );
  useEffect(() => {
    // Skipped until there is a list. The effect depends on accounts alone, so the render caused by
    // this dispatch doesn't trigger it again.
    if (accounts) keep(accounts);
  }, [accounts]);

  const choose = (chosen: PaypalAccount) => {
    // Any selection discards the typed address, even if the entry with id 0 is picked again.
    setEmail('');
    dispatch({ type: 'SET_CHOICE', payload: { paypal: { ...chosen } } });
  };
  return (
    <AmountPage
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
          {/* Keyboards that complete an address put a blank behind it. */}
          {isOther && <NewPaypalAccountForm email={email} onChange={(text) => setEmail(text.trim())} />}
        </>
      )}
    />
  );
}

/**
 * The id may arrive as a number or as text. It is converted with Number, because the comparison
 * with otherAccount.id is strict.
 */
type Answer = { accounts?: { id: number | string; email?: string; currency: string }[] } | undefined;

/** Accounts without an address can't be paid. */
function usePaypalAccounts(state: WithdrawalStepProps['state']) {
  const { account, paypalAccounts: held } = draftOf(state);
  const { get } = useAjax();
  const { withErrorHandling } = useErrorHandling();
  return useLoad(async () => {
    // Reuses the list from the draft, which already contains the entry with id 0. Ordering it
    // again would add that entry twice.
    if (held) return held;
    const answer = await withErrorHandling(get<Answer>('api/v1/paypal/accounts'));
    // An answer without accounts still gives a list with just the entry for another account. An
    // undefined answer gives undefined, not a list.
    const named = answer?.accounts?.filter(({ email }) => email) ?? [];
    return (
      answer &&
      orderPaypalAccounts(
        named.map(({ id, email, currency }) => ({ id: Number(id), email, currency })),
        account.currency,
      )
    );
  }, []);
}
