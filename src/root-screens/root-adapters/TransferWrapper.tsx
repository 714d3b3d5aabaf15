import { Transfer, ZelmoMobileTransfer } from '~/funding-frontend';
import { type FundingHostProps, FundingRoot, useFundingFlow } from './FundingRoot';
import { useDismissScreen } from './hostDispatch';

export const TransferWrapper = (props: FundingHostProps) => (
  <FundingRoot>
    <Transfer {...useFundingFlow(props, ZelmoMobileTransfer)} onClose={useDismissScreen()} />
  </FundingRoot>
);
