import { useLocale } from '~/design-system';
import { StartupErrorScreen } from './StartupErrorScreen';

/** Error screen shown if the app starts without a network connection. */
export function Offline() {
  const { lang } = useLocale();
  return <StartupErrorScreen title={lang('currently_offline_title')} text={lang('check_connection')} />;
}
