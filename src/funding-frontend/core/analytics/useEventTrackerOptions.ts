import { useOperatingSystem } from '~/page-kit';
import { type EventTrackerOptions } from '~/platform/eventTracker';
import { useFundingApi } from '../api/FundingApiContext';
import { useSettings } from '../settings/SettingsProvider';

/** Returns the URL, tag, device and access token for the event tracker. */
export function useEventTrackerOptions(tag: string): EventTrackerOptions {
  const { getToken } = useFundingApi();
  const { segment } = useSettings();
  const device = useOperatingSystem();
  return { device, url: segment.trackUrl, tag, getToken: async () => (await getToken()) ?? undefined };
}
