import { useLocale } from '~/design-system';
import { StartupErrorScreen } from './StartupErrorScreen';

/** The user's record couldn't be read for lack of a network. */
export function Offline() {
  const { lang } = useLocale();
  return <StartupErrorScreen title={lang('currently_offline_title')} text={lang('check_connection')} />;
}
