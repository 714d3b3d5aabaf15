/*
 * Combines the device, tracking URL, tag and a token getter into options for the event tracker.
 */
import { useSystemName } from '~/page-kit';
import { type EventTrackerOptions } from '~/platform/eventTracker';
import { useFundingApi } from '../api/FundingApiContext';
import { useSettings } from '../settings/SettingsProvider';

/** Where events go to, and in whose name. */
export function useTrackerOptions(tag: string): EventTrackerOptions {
  const { getToken } = useFundingApi();
  const { segment } = useSettings();
  const device = useSystemName();
  // Gets the token anew on each call, and converts null to undefined.
  return { device, url: segment.trackUrl, tag, getToken: async () => (await getToken()) ?? undefined };
}
