import { useLocale } from '~/design-system';
import { OneWayOut } from './OneWayOut';

/** The user's record couldn't be read, though the server is there. */
export function ServerTrouble() {
  const { lang } = useLocale();
  return <OneWayOut title={lang('load_failed')} text={lang('internal_server_error')} />;
}
