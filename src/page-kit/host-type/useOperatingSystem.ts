import { deviceInfo } from '~/platform/deviceInfo';
import { useHostType } from '../host-type';

/** The system that back ends aim their answers at. The stand-in phone runs in a browser and passes for an "ios" one. */
export function useOperatingSystem() {
  const isPhone = useHostType() === 'phone';
  const { platform } = deviceInfo;
  return isPhone && platform === 'web' ? 'ios' : platform;
}
