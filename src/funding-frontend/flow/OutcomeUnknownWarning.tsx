import { useLocale } from '~/design-system';
import { InlineNotification, InlineNotificationStatus, InlineNotificationType } from '~/design-system/funding';
import { useFocusHeadingOnMount, useHostType, useNavigate } from '~/page-kit';
import { commonMessages } from '../core/locales/commonMessages';
import { InlineNotificationActionComponent } from '../core/notifications/InlineNotificationActionComponent';
import { FUNDING_HISTORY_PATH } from '../core/settings/constants';
import { ScrollIntoView } from '../core/ui/ScrollIntoView';
import { message } from '../translations';

/** Warns that the payment may or may not have been executed. */
export function OutcomeUnknownWarning() {
  const { lang } = useLocale();
  const isPortal = useHostType() === 'portal';
  const navigate = useNavigate();
  return (
    <ScrollIntoView>
      <InlineNotification
        status={InlineNotificationStatus.Warning}
        type={InlineNotificationType.Multiline}
        body={lang(message('payment.outcomeUnknown'))}
        heading={useFocusHeadingOnMount()}
        links={
          isPortal
            ? [
                <InlineNotificationActionComponent
                  key="history"
                  title={lang(commonMessages.checkFundingHistory)}
                  onPress={() => navigate(FUNDING_HISTORY_PATH)}
                />,
              ]
            : undefined
        }
      />
    </ScrollIntoView>
  );
}
