import { crashReporting } from '~/platform/crashReporting';
import { onUncaughtError } from '~/platform/uncaughtErrors';

/** Reports errors in event handlers and timers, which error boundaries can't catch. Call it once at startup. */
export const initMonitoring = () => onUncaughtError((error) => crashReporting.captureException(error));
