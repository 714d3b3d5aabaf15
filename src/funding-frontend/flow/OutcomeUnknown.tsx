import { useLocale } from '~/design-system';
import { InlineNotification, InlineNotificationStatus, InlineNotificationType } from '~/design-system/funding';
import { useNavigate, usePlace, useStartAtHeading } from '~/page-kit';
import { commonMessages } from '../core/locales/commonMessages';
import { InlineNotificationActionComponent } from '../core/notices/InlineNotificationActionComponent';
import { FUNDING_HISTORY_PATH } from '../core/settings/constants';
import { InSight } from '../core/ui/InSight';
import { message } from '../translations';

/** Stands on the page of a payment of which nobody knows whether it was carried out. */
export function OutcomeUnknown() {
  const { lang } = useLocale();
  const isPortal = usePlace() === 'portal';
  const navigate = useNavigate();
  return (
    <InSight>
      <InlineNotification
        status={InlineNotificationStatus.Warning}
        type={InlineNotificationType.Multiline}
        body={lang(message('payment.outcomeUnknown'))}
        heading={useStartAtHeading()}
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
    </InSight>
  );
}
