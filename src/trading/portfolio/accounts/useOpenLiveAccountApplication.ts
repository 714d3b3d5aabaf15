import { Platform } from 'react-native';
import { useAppConfig } from '~/app-shell/trading-config';
import { useSegment } from '~/design-system';
import { resolveWithin } from '~/platform/clock';
import { openUrl } from '~/platform/opener';
import { useEnvironment } from '../../data/environment/useEnvironment';

const ANALYTICS_TIMEOUT_MS = 1000;

/**
 * Returns the URL of the application form for a live account. Adds the host's analytics data as query parameters,
 * except for empty values.
 */
export function buildLiveAccountApplicationUrl(
  page: string,
  analyticsData: Record<string, unknown> | undefined,
): string {
  const nonEmptyEntries = Object.entries(analyticsData ?? {}).filter(([, value]) => value);
  const query = new URLSearchParams(nonEmptyEntries.map(([name, value]) => [name, String(value)])).toString();
  return query ? `${page}?${query}` : page;
}

/**
 * Returns a function that opens the application form for a live account. On iOS, it opens in the host's in-app browser.
 */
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
