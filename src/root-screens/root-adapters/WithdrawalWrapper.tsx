/*
 * Runs the withdrawal flow inside the funding package's bootstrap, with the Polish division's
 * replacement screen. Closing and card scanning become actions for the host.
 */
import { Withdrawal, ZelmoMobileWithdrawal } from '~/funding-frontend';
import { FundingBootstrapWrapper, type FundingHostProps, useFundingFlowProps } from './FundingBootstrapWrapper';
import { useCardScan, useDismissScreen } from './hostDispatch';

export const WithdrawalWrapper = (props: FundingHostProps) => (
  <FundingBootstrapWrapper>
    <Withdrawal
      {...useFundingFlowProps(props, ZelmoMobileWithdrawal)}
      onClose={useDismissScreen()}
      onCardScan={useCardScan()}
    />
  </FundingBootstrapWrapper>
);
