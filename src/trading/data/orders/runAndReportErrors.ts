import { crashReporting } from '~/platform/crashReporting';

/** Runs a callback after an order. Errors are reported, but don't affect the order. */
export function runAndReportErrors(callback: () => unknown) {
  const report = (error: unknown) => crashReporting.captureException(error);
  try {
    const result = callback();
    if (result instanceof Promise) result.catch(report);
  } catch (error) {
    report(error);
  }
}
