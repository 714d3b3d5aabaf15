import { useLocale } from '~/design-system';
import { InlineNotification, InlineNotificationStatus, InlineNotificationType } from '~/design-system/funding';
import { commonMessages } from '../core/locales/commonMessages';
import { InlineNotificationActionComponent } from '../core/notices/InlineNotificationActionComponent';
import { useOutsideLink } from '../payment-methods/DepositConfig';
import { PERSONAL_INFORMATION_PAGE } from '../payment-methods/limits/personalInformation';

export function DepositLimitReached() {
  const { lang } = useLocale();
  const open = useOutsideLink();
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
          onPress={() => open(PERSONAL_INFORMATION_PAGE)}
        />,
      ]}
    />
  );
}
