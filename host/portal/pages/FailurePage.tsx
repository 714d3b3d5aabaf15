import { ErrorPage } from '~/funding-frontend';

/** Where the screens lead when nothing else can be shown. */
export const FailurePage = () => (
  <ErrorPage
    primaryMessage="Something went wrong!"
    secondaryMessage="Please try reloading the page"
    buttonTitle="Reload"
    onReload={() => window.location.assign('/portal/accounts')}
  />
);
