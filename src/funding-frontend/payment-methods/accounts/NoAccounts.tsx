import { useLocale } from '~/design-system';
import { InlineNotification, InlineNotificationStatus, InlineNotificationType } from '~/design-system/funding';
import { type FundingMessage } from '../../translations';

type Props = {
  /** Nothing until they are read. */
  accounts?: readonly unknown[] | null;
  reason: FundingMessage;
};

/** Says why there is no account to choose. */
export function NoAccounts({ accounts, reason }: Props) {
  const { lang } = useLocale();
  if (accounts?.length !== 0) return null;
  return (
    <InlineNotification
      status={InlineNotificationStatus.Warning}
      type={InlineNotificationType.Multiline}
      body={lang(reason)}
    />
  );
}
