import { useLocale } from '~/design-system';
import { ErrorPage } from '~/funding-frontend';

/** Returns to the page that failed and reloads it. */
function reopenPreviousPage() {
  if (window.history.length < 2) {
    window.location.assign('/portal/accounts');
    return;
  }
  window.addEventListener('popstate', () => window.location.reload());
  window.history.back();
}

/** Error page with a button that reloads the failed page. Pages can also open it under "/error". */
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
