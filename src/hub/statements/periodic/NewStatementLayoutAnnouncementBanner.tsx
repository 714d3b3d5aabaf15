/*
 * Combines the division's configuration with local state to decide whether an information banner
 * is visible. Its button and its close control share one handler, which hides the banner first and
 * then calls the parent's callback, so that the parent can react to the dismissal, for example by
 * moving the focus.
 */
import { useState } from 'react';
import { useLocale } from '~/design-system';
import { Banner, BannerType } from '~/design-system/hub';
import { useDivisionConfigContext } from '../../shell/core/division/DivisionConfigProvider';
import { useSettings } from '../../shell/core/settings/SettingsProvider';
import { hubMessages } from '../../translations';

/** Announces the new statement layout in some divisions. Shown again on every visit, even after it was dismissed. */
export function NewStatementLayoutAnnouncementBanner({ onDismiss }: { onDismiss: () => void }) {
  const { lang } = useLocale();
  const { newStatementLayoutReadMoreUrl } = useSettings().url.help;
  // Both the configuration and its flag may be undefined. Comparing with `true` keeps the banner
  // hidden in these cases.
  const isAnnounced = useDivisionConfigContext()?.newStatementLayoutEnabled === true;
  const [isVisible, setIsVisible] = useState(true);
  const dismiss = () => {
    setIsVisible(false);
    onDismiss();
  };
  return (
    <Banner
      type={BannerType.Information}
      show={isVisible && isAnnounced}
      maxHeight={260}
      title={lang(hubMessages.newStatementLayoutBanner.title)}
      description={lang(hubMessages.newStatementLayoutBanner.description)}
      buttonLabel={lang(hubMessages.newStatementLayoutBanner.dismiss)}
      onButtonPress={dismiss}
      linkLabel={lang(hubMessages.readMore)}
      linkUrl={newStatementLayoutReadMoreUrl}
      onClosePress={dismiss}
    />
  );
}
