/*
 * Turns the task counts of a batch of statements into up to three notices: one for tasks still
 * queued or running, one for successes and one for failures. Each notice depends only on its own
 * count, so a partly finished batch can show all three at once, and a batch with only zeros shows
 * nothing. The component keeps no state; its buttons just call the callbacks it is given.
 */
import { useLocale } from '~/design-system';
import {
  InlineNotification,
  InlineNotificationStatus,
  InlineNotificationType,
  Text,
  TextVariant,
  TextWeight,
} from '~/design-system/hub';
import { InlineNotificationActionComponent } from '../../shell/core/ui/InlineNotificationActionComponent';
import { hubMessages } from '../../translations';
import { PeriodType, type TaskStatus } from '../requests/statement';

/**
 * Needs a number for each task status, even if it is 0: a missing one would make the pending sum
 * `NaN` and hide that notice.
 */
export type StatusResultCount = Record<TaskStatus | 'total_results', number>;

type Props = {
  statusResultCount: StatusResultCount;
  periodType: PeriodType;
  downloadAll: () => void;
  retryAll: () => void;
};

/** Numbers of pending, completed and failed statements, with buttons to download or retry them. */
export function BatchStatementsNotification({ statusResultCount: counts, periodType, downloadAll, retryAll }: Props) {
  const { lang } = useLocale();
  // Queued tasks count as pending too, so 2 running and 3 queued ones give 5.
  const pendingCount = counts.in_progress + counts.queued;
  // Allows 30 minutes for an annual statement and 5 for any other, so 3 pending tasks show ~90 or
  // ~15 min.
  const minutes = pendingCount * (periodType === PeriodType.ANNUAL ? 30 : 5);
  return (
    <>
      {pendingCount > 0 && (
        <InlineNotification
          status={InlineNotificationStatus.Informational}
          type={InlineNotificationType.Multiline}
          title={
            <>
              {`Statements are generating (estimated time ~${minutes} min.). To check the statuses, click on `}
              <Text variant={TextVariant.Dark} weight={TextWeight.Bold}>
                {lang(hubMessages.statementsFeadmin.refreshStatus)}
              </Text>
            </>
          }
        />
      )}
      {counts.success > 0 && (
        <InlineNotification
          status={InlineNotificationStatus.Success}
          type={InlineNotificationType.Multiline}
          title={`${counts.success} out of ${counts.total_results} statement(s) have been generated successfully.`}
          links={[
            <InlineNotificationActionComponent
              key="success-result-notification"
              title={lang(hubMessages.action.downloadAll)}
              onPress={downloadAll}
            />,
          ]}
        />
      )}
      {counts.failure > 0 && (
        <InlineNotification
          status={InlineNotificationStatus.Error}
          type={InlineNotificationType.Multiline}
          title={`${counts.failure} statement(s) have not been generated.`}
          links={[
            <InlineNotificationActionComponent
              key="failure-result-notification"
              title={lang(hubMessages.action.regenerateFailed)}
              onPress={retryAll}
            />,
          ]}
        />
      )}
    </>
  );
}
