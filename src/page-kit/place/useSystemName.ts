import { deviceFacts } from '~/platform/deviceFacts';
import { usePlace } from '.';

/** The system that back ends aim their answers at. The stand-in phone runs in a browser and passes for an "ios" one. */
export function useSystemName() {
  const isPhone = usePlace() === 'phone';
  const { platform } = deviceFacts;
  return isPhone && platform === 'web' ? 'ios' : platform;
}
