import { useLocale } from '~/design-system';
import { commonMessages } from '../../core/locales/commonMessages';
import { type FundingBootstrapProps, FlowRoot } from '../../flow/FlowRoot';
import { ZelmoDeposit } from '../deposit/ZelmoDeposit';

export type ZelmoMobileProps = FundingBootstrapProps & { onClose: () => void };

/** The deposit of the brokerage division, as a screen of its own. */
export function ZelmoMobileDeposit(host: ZelmoMobileProps) {
  const { lang } = useLocale();
  return (
    <FlowRoot {...host} name="Deposit" title={lang(commonMessages.deposit)} isFromZelmo>
      <ZelmoDeposit initialAccountId={host.initialAccountId} />
    </FlowRoot>
  );
}
