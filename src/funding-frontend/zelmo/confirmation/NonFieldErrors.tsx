import { InlineNotification, InlineNotificationStatus, InlineNotificationType } from '~/design-system/funding';
import { clearError, type SetFieldErrors, type ZelmoFieldErrors } from '../fieldErrors';

type Props = {
  errors: ZelmoFieldErrors;
  setErrors: SetFieldErrors;
  /** Those that the page shows at their fields. */
  fields: readonly string[];
};

/** What the back end says about the whole request, or about what has no field on the page. */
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
