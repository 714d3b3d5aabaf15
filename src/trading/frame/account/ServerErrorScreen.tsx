import { useLocale } from '~/design-system';
import { StartupErrorScreen } from './StartupErrorScreen';

/** The user's record couldn't be read, though the server is there. */
export function ServerErrorScreen() {
  const { lang } = useLocale();
  return <StartupErrorScreen title={lang('load_failed')} text={lang('internal_server_error')} />;
}
