import { useLocale } from '~/design-system';
import { StartupErrorScreen } from './StartupErrorScreen';

/** Error screen for starting the app without a network connection. */
export function Offline() {
  const { lang } = useLocale();
  return <StartupErrorScreen title={lang('currently_offline_title')} text={lang('check_connection')} />;
}
