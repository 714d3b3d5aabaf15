import { useState } from 'react';
import { useLocale } from '~/design-system';
import { Banner, BannerType } from '~/design-system/hub';
import { useDivisionConfigContext } from '../../shell/core/division/DivisionConfigProvider';
import { useSettings } from '../../shell/core/settings/SettingsProvider';
import { message } from '../../translations';

/** Tells customers of some divisions, each time they come, that statements look otherwise now. */
export function NewStatementLayoutAnnouncementBanner() {
  const { lang } = useLocale();
  const { newStatementLayoutReadMoreUrl } = useSettings().url.help;
  const isAnnounced = useDivisionConfigContext()?.newStatementLayoutEnabled === true;
  const [isVisible, setIsVisible] = useState(true);
  const dismiss = () => setIsVisible(false);
  return (
    <Banner
      type={BannerType.Information}
      show={isVisible && isAnnounced}
      maxHeight={260}
      title={lang(message('newStatementLayoutBanner.title'))}
      description={lang(message('newStatementLayoutBanner.description'))}
      buttonLabel={lang(message('newStatementLayoutBanner.dismiss'))}
      onButtonPress={dismiss}
      linkLabel={lang(message('readMore'))}
      linkUrl={newStatementLayoutReadMoreUrl}
      onClosePress={dismiss}
    />
  );
}
