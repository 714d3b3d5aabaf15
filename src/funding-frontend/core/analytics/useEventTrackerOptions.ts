import { useOperatingSystem } from '~/page-kit';
import { type EventTrackerOptions } from '~/platform/eventTracker';
import { useFundingApi } from '../api/FundingApiContext';
import { useSettings } from '../settings/SettingsProvider';

/** Where events go to, and in whose name. */
export function useEventTrackerOptions(tag: string): EventTrackerOptions {
  const { getToken } = useFundingApi();
  const { segment } = useSettings();
  const device = useOperatingSystem();
  return { device, url: segment.trackUrl, tag, getToken: async () => (await getToken()) ?? undefined };
}
