import { InlineNotification, InlineNotificationStatus, InlineNotificationType } from '~/design-system/funding';
import { clearError, type SetFieldErrors, type ZelmoFieldErrors } from '../fieldErrors';

type Props = { errors: ZelmoFieldErrors; setErrors: SetFieldErrors; field?: string };

/** What the back end says about the whole request, or about what has no field on the page. */
export const GeneralError = ({ errors, setErrors, field = 'error' }: Props) =>
  errors?.[field] ? (
    <InlineNotification
      status={InlineNotificationStatus.Error}
      type={InlineNotificationType.Multiline}
      title={errors[field]}
      onClose={() => clearError(setErrors, field)}
    />
  ) : null;
