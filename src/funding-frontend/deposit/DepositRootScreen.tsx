/*
 * Connects the deposit flow to the app: FlowRoot supplies the surrounding setup, title and close
 * action, and the deposit inside it runs in Halvix mode with the mobile funding source.
 */
import { useLocale } from '~/design-system';
import { type FundingTradingAccount } from '../core/accounts/FundingTradingAccount';
import { FundingSource } from '../core/api/FundingApiContext';
import { commonMessages } from '../core/locales/commonMessages';
import { type FundingUser } from '../core/user/FundingUser';
import { type FundingBootstrapProps, FlowRoot } from '../flow/FlowRoot';
import { DepositMode } from '../payment-methods/DepositConfig';
import { Deposit as DepositScreen } from './Deposit';

export type DepositProps = FundingBootstrapProps & {
  onNavbarClose: () => void;
  onCardScan: (kind: string) => void;
  onRedirectToCardPayment: (account: FundingTradingAccount, user: FundingUser) => void;
};

/** Root screen for deposits in the app. */
export function Deposit({ onNavbarClose, onCardScan, onRedirectToCardPayment, ...host }: DepositProps) {
  // The remaining host props go to FlowRoot as a whole. The initial account is also passed to the
  // deposit itself, and the card callbacks go only there.
  const { lang } = useLocale();
  return (
    <FlowRoot {...host} name="Deposit" title={lang(commonMessages.addFunds)} onClose={onNavbarClose}>
      <DepositScreen
        mode={DepositMode.Halvix}
        source={FundingSource.MOBILE}
        initialAccountId={host.initialAccountId}
        onRedirectToCardPayment={onRedirectToCardPayment}
        onCardScan={onCardScan}
      />
    </FlowRoot>
  );
}
