/*
 * Checks that an uncaught error reaches both the crash reporter and the earlier global handler.
 */
import { installCrashReporter } from '~/platform/crashReporting';
import { initMonitoring } from './initMonitoring';

test("still passes an uncaught error to the device's own error handler after reporting it", () => {
  const [reporter, device] = [jest.fn(), jest.fn()];
  installCrashReporter(reporter);
  ErrorUtils.setGlobalHandler(device);
  // Must run after `setGlobalHandler`, which would otherwise replace the handler under test.
  initMonitoring();

  const error = new Error('a timer failed');
  ErrorUtils.getGlobalHandler()(error, true);
  expect(reporter).toHaveBeenCalledWith(expect.objectContaining({ message: 'a timer failed' }));
  expect(device).toHaveBeenCalledWith(error, true);
});
