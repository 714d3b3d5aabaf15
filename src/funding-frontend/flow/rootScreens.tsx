import { useLocale } from '~/design-system';
import { commonMessages } from '../core/locales/commonMessages';
import { ChooseAccount } from './ChooseAccount';
import { FlowRoot, type FundingBootstrapProps } from './FlowRoot';

type CardScanProps = { onCardScan: (kind: string) => void };
export type WithdrawalProps = FundingBootstrapProps & CardScanProps & { onClose: () => void };
export type TransferProps = FundingBootstrapProps & { onClose: () => void };

// The two screens, each with the choice of an account until its flow comes.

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
