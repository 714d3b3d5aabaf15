import { InlineNotification, InlineNotificationStatus, InlineNotificationType } from '~/design-system/funding';
import { clearError, type SetFieldErrors, type ZelmoFieldErrors } from '../fieldErrors';

/** What the back end says about the whole request. */
export const GeneralError = ({ errors, setErrors }: { errors: ZelmoFieldErrors; setErrors: SetFieldErrors }) =>
  errors?.error ? (
    <InlineNotification
      status={InlineNotificationStatus.Error}
      type={InlineNotificationType.Multiline}
      title={errors.error}
      onClose={() => clearError(setErrors, 'error')}
    />
  ) : null;
