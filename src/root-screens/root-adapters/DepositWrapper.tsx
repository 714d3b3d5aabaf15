/*
 * Connects the funding package's deposit flow to the host: closing, card scanning and card payment
 * all leave the flow as actions dispatched to the host.
 */
import { Deposit, type FundingTradingAccount, type FundingUser, ZelmoMobileDeposit } from '~/funding-frontend';
import { NativeHostActionType } from '../../app-shell/host-messages';
import { useDispatch } from '../../app-shell/store';
import { toCardDepositAccount } from './toCardDepositAccount';
import { FundingBootstrapWrapper, type FundingHostProps, useFundingFlowProps } from './FundingBootstrapWrapper';
import { useCardScan, useDismissScreen } from './hostDispatch';

export function DepositWrapper(props: FundingHostProps) {
  const dispatch = useDispatch();
  // The account is converted first, because the host expects its own format. An account with an
  // empty `ng_account_id` and the identifier 42 is sent with the id '42'.
  const openCardDeposit = (account: FundingTradingAccount, user: FundingUser) =>
    dispatch({ type: NativeHostActionType.NativeOpenCardDeposit, account: toCardDepositAccount(account, user) });
  return (
    <FundingBootstrapWrapper>
      <Deposit
        {...useFundingFlowProps(props, ZelmoMobileDeposit)}
        onNavbarClose={useDismissScreen()}
        onCardScan={useCardScan()}
        onRedirectToCardPayment={openCardDeposit}
      />
    </FundingBootstrapWrapper>
  );
}
