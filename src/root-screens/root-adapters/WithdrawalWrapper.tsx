import { Withdrawal } from '~/funding-frontend';
import { type FundingHostProps, FundingRoot, useFundingFlow } from './FundingRoot';
import { useCardScan, useDismissScreen } from './hostDispatch';

export const WithdrawalWrapper = (props: FundingHostProps) => (
  <FundingRoot>
    <Withdrawal {...useFundingFlow(props)} onClose={useDismissScreen()} onCardScan={useCardScan()} />
  </FundingRoot>
);
