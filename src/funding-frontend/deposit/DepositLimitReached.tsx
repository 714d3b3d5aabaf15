/*
 * Shows an error notification that the deposit limit is reached, with an action that opens the
 * page for updating personal information.
 */
import { useLocale } from '~/design-system';
import { InlineNotification, InlineNotificationStatus, InlineNotificationType } from '~/design-system/funding';
import { commonMessages } from '../core/locales/commonMessages';
import { InlineNotificationActionComponent } from '../core/notifications/InlineNotificationActionComponent';
import { useOpenExternalLink } from '../payment-methods/DepositConfig';
import { PERSONAL_INFORMATION_URL } from '../payment-methods/limits/personalInformation';

export function DepositLimitReached() {
  const { lang } = useLocale();
  // The page is opened through the deposit configuration's link handler and not directly, so this
  // component doesn't need to know whether it runs in the app or on the web.
  const open = useOpenExternalLink();
  return (
    <InlineNotification
      status={InlineNotificationStatus.Error}
      type={InlineNotificationType.Multiline}
      title={lang(commonMessages.depositLimitReached)}
      body={lang(commonMessages.depositLimitReachedDescription)}
      links={[
        <InlineNotificationActionComponent
          key="deposit-limit-reached"
          title={lang(commonMessages.updatePersonalInformation)}
          onPress={() => open(PERSONAL_INFORMATION_URL)}
        />,
      ]}
    />
  );
}
