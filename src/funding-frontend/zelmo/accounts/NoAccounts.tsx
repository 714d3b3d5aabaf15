/*
 * Shows a warning with the given reason once the account list is known to be empty.
 */
import { useLocale } from '~/design-system';
import { InlineNotification, InlineNotificationStatus, InlineNotificationType } from '~/design-system/funding';
import { type FundingMessage } from '../../translations';
import { type ZelmoAccount } from './zelmoAccount';

type Props = { accounts?: readonly ZelmoAccount[]; reason: FundingMessage };

/** Says why there is no account to choose. */
export function NoAccounts({ accounts, reason }: Props) {
  const { lang } = useLocale();
  // A list that is still undefined also returns here, so the warning can't flash up before there
  // is a result.
  if (accounts?.length !== 0) return null;
  return (
    <InlineNotification
      status={InlineNotificationStatus.Warning}
      type={InlineNotificationType.Multiline}
      body={lang(reason)}
    />
  );
}
