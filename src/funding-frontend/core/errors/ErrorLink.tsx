import { useEffect, useEffectEvent } from 'react';
import { useLocale } from '~/design-system';
import { Text, TextSize, TextVariant, TextWeight } from '~/design-system/funding';
import { events } from '../analytics/events';
import { useAnalytics } from '../analytics/AnalyticsProvider';
import { REGISTER, UPDATE_PERSONAL_INFORMATION_URL } from '../settings/constants';
import { useRedirects } from '../ui/useRedirects';
import { useDivisionConfig } from '../user/DivisionConfigProvider';
import { BackendErrorTexts } from './BackendErrorTexts';

/** Link in an error message. Opens a page where the user can resolve the problem. */
export function ErrorLink({ errorCodeID }: { errorCodeID: string }) {
  const { lang } = useLocale();
  const { track } = useAnalytics();
  const { redirectTo } = useRedirects();
  const helpUrl = useDivisionConfig()?.helpUrls?.helpAndSupport;
  const isAboveLimit = errorCodeID === 'error_2009';

  const trackView = useEffectEvent(() => isAboveLimit && track(events.DEPOSIT_NW_EXCEEDED_ERROR));
  useEffect(() => void trackView(), []);

  const links: Record<string, { text: string; target?: string }> = {
    error_2005_9vr: { text: 'error_link_9vr', target: REGISTER },
    error_2009: { text: 'error_link_general', target: UPDATE_PERSONAL_INFORMATION_URL },
  };
  const { text, target } = links[errorCodeID] ?? { text: 'error_link', target: helpUrl };

  const open = () => {
    // The page is opened before the event is tracked, because browsers block tabs that aren't opened directly by a
    // press.
    if (target) void redirectTo(target);
    if (isAboveLimit) void track(events.DEPOSIT_NW_EXCEEDED_ERROR_LINK_CLICKED);
  };
  return (
    <Text variant={TextVariant.Info} size={TextSize.size12} weight={TextWeight.Medium} onPress={open}>
      {lang(BackendErrorTexts[text]!)}
    </Text>
  );
}

export const getErrorLink = (errorCodeID: string) => <ErrorLink errorCodeID={errorCodeID} />;
