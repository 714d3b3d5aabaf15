import { Platform } from 'react-native';
import { useAppConfig } from '~/app-shell/trading-config';
import { useSegment } from '~/design-system';
import { resolveWithin } from '~/platform/clock';
import { openUrl } from '~/platform/opener';
import { useEnvironment } from '../../data/environment/useEnvironment';

const ANALYTICS_TIMEOUT_MS = 1000;

/** The page where a live account is applied for, with what the host knows of the user's way here. */
export function buildLiveAccountApplicationUrl(
  page: string,
  analyticsData: Record<string, unknown> | undefined,
): string {
  const nonEmptyEntries = Object.entries(analyticsData ?? {}).filter(([, value]) => value);
  const query = new URLSearchParams(nonEmptyEntries.map(([name, value]) => [name, String(value)])).toString();
  return query ? `${page}?${query}` : page;
}

/** Leads to the application for a live account: on iOS in the host's own browser. */
export function useOpenLiveAccountApplication() {
  const { getRegistrationAnalyticsData, openInAppBrowser } = useAppConfig();
  const { marl } = useEnvironment().login;
  const segment = useSegment();
  return async () => {
    segment
      .track({ event: 'Action | DemoToLiveStarted', properties: { source: 'AccountSwitcher' } })
      .catch(() => undefined);
    const analyticsData = await resolveWithin(ANALYTICS_TIMEOUT_MS, getRegistrationAnalyticsData());
    const url = buildLiveAccountApplicationUrl(marl.uri + marl.openAccount, analyticsData);
    if (Platform.OS === 'ios') openInAppBrowser(url);
    else await openUrl(url);
  };
}
