import { crashReporting } from '~/platform/crashReporting';

/** Does what follows a carried-out order. Its failure is reported and changes nothing about the order. */
export function runAndReportErrors(callback: () => unknown) {
  const report = (error: unknown) => crashReporting.captureException(error);
  try {
    const result = callback();
    if (result instanceof Promise) result.catch(report);
  } catch (error) {
    report(error);
  }
}
