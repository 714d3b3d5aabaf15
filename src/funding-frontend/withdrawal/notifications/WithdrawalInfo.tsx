/*
 * Renders a fixed informational notice from two shared translations; it has no condition of its
 * own, so the caller decides when it appears, as `WithdrawalParameters` does by division config
 * and selected method.
 */
import { useLocale } from '~/design-system';
import { InlineNotification, InlineNotificationStatus, InlineNotificationType } from '~/design-system/funding';
import { commonMessages } from '../../core/locales/commonMessages';

/** Notice that card payments are now processed by another company. */
export function WithdrawalInfo() {
  const { lang } = useLocale();
  return (
    <InlineNotification
      status={InlineNotificationStatus.Informational}
      type={InlineNotificationType.Multiline}
      title={lang(commonMessages.withdrawalMigrationInfoTitle)}
      body={lang(commonMessages.withdrawalMigrationInfoContent)}
    />
  );
}
