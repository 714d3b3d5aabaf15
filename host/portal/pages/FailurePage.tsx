import { useLocale } from '~/design-system';
import { ErrorPage } from '~/funding-frontend';

/** Where the screens lead when nothing else can be shown. */
export function FailurePage() {
  const { lang } = useLocale();
  return (
    <ErrorPage
      primaryMessage={lang('error.somethingwrong')}
      secondaryMessage={lang('error.reloadPage')}
      buttonTitle={lang('common.tryAgain')}
      onReload={() => window.location.assign('/portal/accounts')}
    />
  );
}
