/*
 * Builds the mobile screens of the three flows with one factory. The host app's props go to
 * `FlowRoot`, and the account to start with also goes to the flow. Unlike the portal pages, the
 * flow has no key here, so a changed `initialAccountId` does not remount it.
 */
import { type ComponentType } from 'react';
import { useLocale } from '~/design-system';
import { commonMessages } from '../../core/locales/commonMessages';
import { type FundingBootstrapProps, FlowRoot, type FlowRootProps } from '../../flow/FlowRoot';
import { type FundingMessage } from '../../translations';
import { ZelmoDeposit } from '../deposit/ZelmoDeposit';
import { ZelmoTransfer } from '../transfer/ZelmoTransfer';
import { ZelmoWithdrawal } from '../withdrawal/ZelmoWithdrawal';

export type ZelmoMobileProps = FundingBootstrapProps & { onClose: () => void };

/** Creates a root screen for a Polish division flow. */
const createMobileScreen = (
  name: FlowRootProps['name'],
  title: FundingMessage,
  Flow: ComponentType<{ initialAccountId?: string | null }>,
) =>
  function ZelmoScreen(host: ZelmoMobileProps) {
    const { lang } = useLocale();
    // The name, title and `isFromZelmo` follow the spread, so host props cannot override them.
    return (
      <FlowRoot {...host} name={name} title={lang(title)} isFromZelmo>
        <Flow initialAccountId={host.initialAccountId} />
      </FlowRoot>
    );
  };

export const ZelmoMobileDeposit = createMobileScreen('Deposit', commonMessages.deposit, ZelmoDeposit);
export const ZelmoMobileTransfer = createMobileScreen('Transfer', commonMessages.transfer, ZelmoTransfer);
export const ZelmoMobileWithdrawal = createMobileScreen('Withdrawal', commonMessages.withdraw, ZelmoWithdrawal);
