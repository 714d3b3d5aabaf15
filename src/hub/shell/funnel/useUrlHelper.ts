import { useHostType } from '~/page-kit';
import { useSettings } from '../core/settings/SettingsProvider';

export function useUrlHelper() {
  const { ihs } = useSettings().apps;
  const isPhone = useHostType() === 'phone';
  return {
    /** The page on which taxes are certified. In the app it has a button that leads back. */
    getIhsUrl: () => (isPhone ? `${ihs}?returnbutton=true` : ihs),
  };
}
