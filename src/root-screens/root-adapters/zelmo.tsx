import { ZelmoMobileDeposit } from '~/funding-frontend';
import { type FundingHostProps, FundingRoot, useFundingFlow } from './FundingRoot';
import { useDismissScreen } from './hostDispatch';

export const ZelmoDeposit = (props: FundingHostProps) => (
  <FundingRoot>
    <ZelmoMobileDeposit {...useFundingFlow(props)} onClose={useDismissScreen()} />
  </FundingRoot>
);
