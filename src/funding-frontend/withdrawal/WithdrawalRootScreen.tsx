/*
 * Wraps the shared withdrawal screen in the flow root for use in the app, with the mode fixed to
 * `Halvix` and the funding source to `MOBILE`. The card scanner goes only to the inner screen; the
 * remaining host props go to the flow root.
 */
import { useLocale } from '~/design-system';
import { FundingSource } from '../core/api/FundingApiContext';
import { commonMessages } from '../core/locales/commonMessages';
import { type FundingBootstrapProps, FlowRoot } from '../flow/FlowRoot';
import { Withdrawal as WithdrawalScreen } from './Withdrawal';
import { WithdrawalMode } from './WithdrawalConfig';

export type WithdrawalProps = FundingBootstrapProps & { onClose: () => void; onCardScan: (kind: string) => void };

/** Root screen for withdrawals in the app. */
export function Withdrawal({ onCardScan, ...host }: WithdrawalProps) {
  const { lang } = useLocale();
  return (
    <FlowRoot {...host} name="Withdrawal" title={lang(commonMessages.withdrawFunds)}>
      <WithdrawalScreen
        mode={WithdrawalMode.Halvix}
        source={FundingSource.MOBILE}
        initialAccountId={host.initialAccountId}
        onCardScan={onCardScan}
      />
    </FlowRoot>
  );
}
