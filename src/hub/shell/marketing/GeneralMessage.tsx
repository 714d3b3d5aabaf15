/*
 * Turns a message entry into an inline notification. The entry's type selects the status, and the
 * title and the action label are used only if both their id and default text are filled in. The
 * caller checks the body text in the same way before it renders the component.
 */
import { useLocale } from '~/design-system';
import { InlineNotification, InlineNotificationStatus, InlineNotificationType } from '~/design-system/hub';
import { redirectTo } from '../core/api/redirectTo';
import { type InstantMessageEntry } from '../core/division/InstantMessagingProvider';
import { InlineNotificationActionComponent } from '../core/ui/InlineNotificationActionComponent';

const statusByMessageType: { [type: string]: InlineNotificationStatus | undefined } = {
  ERROR: InlineNotificationStatus.Error,
  WARNING: InlineNotificationStatus.Warning,
  SUCCESS: InlineNotificationStatus.Success,
};

/**
 * Case doesn't matter: `warning` is looked up as `WARNING` and gives Warning. A missing or
 * unlisted type, such as `info`, falls back to Informational.
 */
export const getMessageStatus = (type = '') =>
  (Object.hasOwn(statusByMessageType, type.toUpperCase()) && statusByMessageType[type.toUpperCase()]) ||
  InlineNotificationStatus.Informational;

type Text = { id: string; defaultMessage: string };

/** Returns undefined if the message is incomplete, because the back office can leave fields empty. */
export const getMessageIfComplete = (text?: Partial<Text>): Text | undefined =>
  text?.id && text.defaultMessage ? (text as Text) : undefined;

type Props = { entry: InstantMessageEntry; message: Text; onClose: () => void };

/** Message from the back office. Only messages with a link can be dismissed. */
export function GeneralMessage({ entry: { type, title, action }, message, onClose }: Props) {
  const { lang } = useLocale();
  // Without a complete label or without a URL, neither the link nor `onClose` reaches the
  // notification.
  const label = getMessageIfComplete(action?.label);
  const url = action?.url;
  // An incomplete title is left out, while the body is still shown.
  const heading = getMessageIfComplete(title);
  return (
    <InlineNotification
      status={getMessageStatus(type)}
      type={InlineNotificationType.Multiline}
      title={heading && lang(heading)}
      body={lang(message)}
      {...(label &&
        url && {
          links: [
            <InlineNotificationActionComponent
              key={`general-message-inline-${label.id}`}
              title={lang(label)}
              onPress={() => void redirectTo(url)}
            />,
          ],
          onClose,
        })}
    />
  );
}
