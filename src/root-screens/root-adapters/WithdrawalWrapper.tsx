import { Withdrawal, ZelmoMobileWithdrawal } from '~/funding-frontend';
import { type FundingHostProps, FundingRoot, useFundingFlow } from './FundingRoot';
import { useCardScan, useDismissScreen } from './hostDispatch';

export const WithdrawalWrapper = (props: FundingHostProps) => (
  <FundingRoot>
    <Withdrawal
      {...useFundingFlow(props, ZelmoMobileWithdrawal)}
      onClose={useDismissScreen()}
      onCardScan={useCardScan()}
    />
  </FundingRoot>
);
