/*
 * Runs the transfer flow inside the funding package's bootstrap, hands it the Polish division's
 * replacement screen, and turns closing into a dismiss action.
 */
import { Transfer, ZelmoMobileTransfer } from '~/funding-frontend';
import { FundingBootstrapWrapper, type FundingHostProps, useFundingFlowProps } from './FundingBootstrapWrapper';
import { useDismissScreen } from './hostDispatch';

export const TransferWrapper = (props: FundingHostProps) => (
  <FundingBootstrapWrapper>
    <Transfer {...useFundingFlowProps(props, ZelmoMobileTransfer)} onClose={useDismissScreen()} />
  </FundingBootstrapWrapper>
);
