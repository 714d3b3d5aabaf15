import { useLocale } from '~/design-system';
import { StartupErrorScreen } from './StartupErrorScreen';

/** Error screen shown if the server refuses to return the user's data. */
export function NotSupportedAccount() {
  const { lang } = useLocale();
  return (
    <StartupErrorScreen title={lang('account_not_supported_title')} text={lang('account_not_supported_content')} />
  );
}
