import { useLocale } from '~/design-system';
import { StartupErrorScreen } from './StartupErrorScreen';

/** Error screen for users whose data the server refuses to return. */
export function NotSupportedAccount() {
  const { lang } = useLocale();
  return (
    <StartupErrorScreen title={lang('account_not_supported_title')} text={lang('account_not_supported_content')} />
  );
}
