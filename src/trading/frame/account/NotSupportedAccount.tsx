import { useLocale } from '~/design-system';
import { StartupErrorScreen } from './StartupErrorScreen';

/** The server refuses the user's record, so none of the accounts can be used here. */
export function NotSupportedAccount() {
  const { lang } = useLocale();
  return (
    <StartupErrorScreen title={lang('account_not_supported_title')} text={lang('account_not_supported_content')} />
  );
}
