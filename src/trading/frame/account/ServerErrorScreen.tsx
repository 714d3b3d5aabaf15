import { useLocale } from '~/design-system';
import { StartupErrorScreen } from './StartupErrorScreen';

/** Error screen shown if the app can't start because of a server error. */
export function ServerErrorScreen() {
  const { lang } = useLocale();
  return <StartupErrorScreen title={lang('load_failed')} text={lang('internal_server_error')} />;
}
