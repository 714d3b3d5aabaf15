import { installCrashReporter } from '~/platform/crashReporting';
import { initMonitoring } from './initMonitoring';

test("reports an uncaught error and passes it to the device's handler", () => {
  const [reporter, device] = [jest.fn(), jest.fn()];
  installCrashReporter(reporter);
  ErrorUtils.setGlobalHandler(device);
  initMonitoring();

  const error = new Error('a timer failed');
  ErrorUtils.getGlobalHandler()(error, true);
  expect(reporter).toHaveBeenCalledWith(expect.objectContaining({ message: 'a timer failed' }));
  expect(device).toHaveBeenCalledWith(error, true);
});
