/*
 * Opens the transfer flow on its account step: the host's props go to the flow's root, which also
 * gets the name and title, and the initial account goes to the step.
 */
import { useLocale } from '~/design-system';
import { commonMessages } from '../core/locales/commonMessages';
import { ChooseAccount } from './ChooseAccount';
import { FlowRoot, type FundingBootstrapProps } from './FlowRoot';

export type TransferProps = FundingBootstrapProps & { onClose: () => void };

/** The choice of an account, until the transfer's own steps come. */
export function Transfer(host: TransferProps) {
  const { lang } = useLocale();
  return (
    <FlowRoot {...host} name="Transfer" title={lang(commonMessages.transfer)}>
      <ChooseAccount initialAccountId={host.initialAccountId} />
    </FlowRoot>
  );
}
