import { crashReporting } from '~/platform/crashReporting';
import { onUncaughtError } from '~/platform/uncaughtErrors';

/** Reports what fails in handlers and timers, where no error boundary sees it. Called once. */
export const initMonitoring = () => onUncaughtError((error) => crashReporting.captureException(error));
