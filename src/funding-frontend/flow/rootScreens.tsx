import { useLocale } from '~/design-system';
import { type FundingTradingAccount } from '../core/accounts/FundingTradingAccount';
import { commonMessages } from '../core/locales/commonMessages';
import { type FundingUser } from '../core/user/FundingUser';
import { ChooseAccount } from './ChooseAccount';
import { FlowRoot, type FundingBootstrapProps } from './FlowRoot';

type CardScanProps = { onCardScan: (kind: string) => void };
export type DepositProps = FundingBootstrapProps &
  CardScanProps & {
    onNavbarClose: () => void;
    onRedirectToCardPayment: (account: FundingTradingAccount, user: FundingUser) => void;
  };
export type WithdrawalProps = FundingBootstrapProps & CardScanProps & { onClose: () => void };
export type TransferProps = FundingBootstrapProps & { onClose: () => void };

// The three screens, each with the choice of an account until its flow comes.

export function Deposit({ onNavbarClose, ...host }: DepositProps) {
  const { lang } = useLocale();
  return (
    <FlowRoot {...host} name="Deposit" title={lang(commonMessages.addFunds)} onClose={onNavbarClose}>
      <ChooseAccount initialAccountId={host.initialAccountId} />
    </FlowRoot>
  );
}

export function Withdrawal(host: WithdrawalProps) {
  const { lang } = useLocale();
  return (
    <FlowRoot {...host} name="Withdrawal" title={lang(commonMessages.withdrawFunds)}>
      <ChooseAccount initialAccountId={host.initialAccountId} />
    </FlowRoot>
  );
}

export function Transfer(host: TransferProps) {
  const { lang } = useLocale();
  return (
    <FlowRoot {...host} name="Transfer" title={lang(commonMessages.transfer)}>
      <ChooseAccount initialAccountId={host.initialAccountId} />
    </FlowRoot>
  );
}
