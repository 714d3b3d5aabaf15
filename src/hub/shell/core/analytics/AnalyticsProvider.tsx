/*
 * Gives components a track function through context. Events are sent if analytics is enabled and
 * the settings contain a tracking URL; otherwise the no-op version takes its place, so callers
 * needn't know which one they have.
 */
import { createContext, type ReactNode, useContext } from 'react';
import { useAuth } from '~/app-shell/auth';
import { createTrackFunction, getDeviceId, type TrackEvent, useOperatingSystem } from '~/page-kit';
import { createEventTracker } from '~/platform/eventTracker';
import { useAppEnv } from '../bootstrap/HalvixProvider';
import { useSettings } from '../settings/SettingsProvider';

export type HubAnalytics = {
  track: TrackEvent;
  /** No-op, because the hub doesn't track page views. */
  page: () => Promise<null>;
};

const page = () => Promise.resolve(null);

/** Calls the callback immediately without sending the event. */
export const noopAnalytics: HubAnalytics = {
  // The callback must run even though nothing is sent: useTrackedPressHandler performs the press
  // action in it and ignores further presses until it has run.
  track: (_event, callback) => {
    callback?.();
    return Promise.resolve();
  },
  page,
};

/**
 * The no-op default lets components work outside a provider.
 */
export const AnalyticsContext = createContext(noopAnalytics);

export const useAnalytics = () => useContext(AnalyticsContext);

export const HUB_ANALYTICS_APP_NAME = 'hub';

export function AnalyticsProvider({ enabled = false, children }: { enabled?: boolean; children?: ReactNode }) {
  const { getAccessToken } = useAuth();
  const { nativeTrackUrl: url } = useSettings().segment;
  const { appEnv } = useAppEnv();
  const device = useOperatingSystem();
  // This return has to stay below the hooks, which must run in the same order on every render.
  if (!enabled || !url) return <AnalyticsContext value={noopAnalytics}>{children}</AnalyticsContext>;
  const track = createTrackFunction({
    tracker: createEventTracker({ device, url, tag: HUB_ANALYTICS_APP_NAME, getToken: getAccessToken }),
    getCommonProperties: async () => ({ appEnv, deviceId: await getDeviceId() }),
  });
  return <AnalyticsContext value={{ track, page }}>{children}</AnalyticsContext>;
}
