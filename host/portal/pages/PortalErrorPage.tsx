import { useLocale } from '~/design-system';
import { ErrorPage } from '~/funding-frontend';

/** Opens the page that has failed once more, with all that it needs. */
function reopenPreviousPage() {
  if (window.history.length < 2) {
    window.location.assign('/portal/accounts');
    return;
  }
  window.addEventListener('popstate', () => window.location.reload());
  window.history.back();
}

/** Where the screens lead when nothing else can be shown. */
export function PortalErrorPage({ onReload = reopenPreviousPage }) {
  const { lang } = useLocale();
  return (
    <ErrorPage
      primaryMessage={lang('error.somethingwrong')}
      secondaryMessage={lang('error.reloadPage')}
      buttonTitle={lang('common.tryAgain')}
      onReload={onReload}
    />
  );
}
