/*
 * Turns the kind of a failed daily report into a notification with a fitting severity, title and
 * text, and offers a link to customer service only when the cause is not a known one.
 */
import { useLocale } from '~/design-system';
import { InlineNotification, InlineNotificationStatus, InlineNotificationType } from '~/design-system/hub';
import { InlineNotificationActionComponent } from '../../shell/core/ui/InlineNotificationActionComponent';
import { useShowCustomerService } from '../../shell/marketing/CustomerServiceModal';
import { hubMessages } from '../../translations';

/**
 * Also the key of the notices table, so a new kind needs an entry there.
 */
export type DailyReportProblem = 'noTrades' | 'tooMany' | 'failed';

/**
 * A day without trades is informational, not an error, and has no body. The two errors share a
 * title and differ in the body.
 */
const notices = {
  noTrades: { status: InlineNotificationStatus.Informational, title: hubMessages.noTradesFound, body: undefined },
  tooMany: {
    status: InlineNotificationStatus.Error,
    title: hubMessages.action.dailyStatementsErrorTitle,
    body: hubMessages.action.dailyStatementsErrorTooManyRequests,
  },
  failed: {
    status: InlineNotificationStatus.Error,
    title: hubMessages.action.dailyStatementsErrorTitle,
    body: hubMessages.action.dailyStatementsErrorContent,
  },
};

/** Explains why no report is available for the selected day. */
export function DailyReportNotification({ kind, onClose }: { kind: DailyReportProblem; onClose: () => void }) {
  const { lang } = useLocale();
  const contact = useShowCustomerService();
  const { status, title, body } = notices[kind];
  // The link is passed inside an array, so it needs a key of its own.
  const link = (
    <InlineNotificationActionComponent
      key="daily-notification-1"
      title={lang(hubMessages.error.contactUsCapitalized).toUpperCase()}
      onPress={contact}
    />
  );
  return (
    <InlineNotification
      shouldAnnounce
      status={status}
      type={InlineNotificationType.Multiline}
      title={lang(title)}
      body={body && lang(body)}
      links={kind === 'failed' ? [link] : undefined}
      onClose={onClose}
    />
  );
}
