import { useHostType } from '~/page-kit';
import { useSettings } from '../core/settings/SettingsProvider';

export function useUrlHelper() {
  const { ihs } = useSettings().apps;
  const isPhone = useHostType() === 'phone';
  return {
    /** Returns the URL of the tax certification page. On phones, the page shows a return button. */
    getIhsUrl: () => (isPhone ? `${ihs}?returnbutton=true` : ihs),
  };
}
