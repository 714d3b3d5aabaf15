import { deviceInfo } from '~/platform/deviceInfo';
import { useHostType } from '../host-type';

/** Returns the operating system to report to back ends. The simulated phone runs in a browser and counts as "ios". */
export function useOperatingSystem() {
  const isPhone = useHostType() === 'phone';
  const { platform } = deviceInfo;
  return isPhone && platform === 'web' ? 'ios' : platform;
}
