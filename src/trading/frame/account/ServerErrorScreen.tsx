import { useLocale } from '~/design-system';
import { StartupErrorScreen } from './StartupErrorScreen';

/** Error screen for a server error while the app starts. */
export function ServerErrorScreen() {
  const { lang } = useLocale();
  return <StartupErrorScreen title={lang('load_failed')} text={lang('internal_server_error')} />;
}
