/*
 * Hosts the transfer flow as a screen in the app: it passes the host's props on to `FlowRoot`,
 * sets the mobile source for analytics and calls the host's `onClose` when the user leaves a
 * completed transfer.
 */
import { useLocale } from '~/design-system';
import { FundingSource } from '../../core/api/FundingApiContext';
import { commonMessages } from '../../core/locales/commonMessages';
import { type FundingBootstrapProps, FlowRoot } from '../../flow/FlowRoot';
import { Transfer as TransferFlow } from './Transfer';

export type TransferProps = FundingBootstrapProps & { onClose: () => void };

/** Root screen for transfers in the app. */
export function Transfer(host: TransferProps) {
  const { lang } = useLocale();
  return (
    <FlowRoot {...host} name="Transfer" title={lang(commonMessages.transfer)} hasOnePage>
      <TransferFlow source={FundingSource.MOBILE} initialAccountId={host.initialAccountId} onComplete={host.onClose} />
    </FlowRoot>
  );
}
