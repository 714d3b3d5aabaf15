import { useLocale } from '~/design-system';
import { ErrorPage } from '~/funding-frontend';

/** Loads the failed page again, or opens the accounts if the user has opened the error page directly. */
function reloadFailedPage() {
  if (window.location.pathname === '/portal/error') window.location.assign('/portal/accounts');
  else window.location.reload();
}

/** Error page with a button that reloads the failed page. Pages can also open it under "/error". */
export function PortalErrorPage({ onReload = reloadFailedPage }) {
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
