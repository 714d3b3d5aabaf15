import { useLocale } from '~/design-system';
import { OneWayOut } from './OneWayOut';

/** The user's record couldn't be read for lack of a network. */
export function Offline() {
  const { lang } = useLocale();
  return <OneWayOut title={lang('currently_offline_title')} text={lang('check_connection')} />;
}
