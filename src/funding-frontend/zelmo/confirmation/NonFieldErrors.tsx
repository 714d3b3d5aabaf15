import { InlineNotification, InlineNotificationStatus, InlineNotificationType } from '~/design-system/funding';
import { clearError, type SetFieldErrors, type ZelmoFieldErrors } from '../fieldErrors';

type Props = {
  errors: ZelmoFieldErrors;
  setErrors: SetFieldErrors;
  /** Fields whose errors are already shown next to them. */
  fields: readonly string[];
};

/** Notification with errors about the whole request, or about fields that aren't on the page. */
export function NonFieldErrors({ errors, setErrors, fields }: Props) {
  const others = Object.entries(errors ?? {}).filter(([field]) => !fields.includes(field));
  if (others.length === 0) return null;
  return (
    <InlineNotification
      status={InlineNotificationStatus.Error}
      type={InlineNotificationType.Multiline}
      title={others.map(([, text]) => text).join(' ')}
      onClose={() => others.forEach(([field]) => clearError(setErrors, field))}
    />
  );
}
