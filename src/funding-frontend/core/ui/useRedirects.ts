import { openLink, useHostType, useNavigate } from '~/page-kit';
import { ACCOUNTS_PATH, DEPOSIT_PATH } from '../settings/constants';
import { useSettings } from '../settings/SettingsProvider';

/** Returns functions that leave the funding screen. Redirects to other portal pages are no-ops outside the portal. */
export function useRedirects() {
  const { torvekBaseUrl } = useSettings().paths;
  const navigate = useNavigate();
  const isPortal = useHostType() === 'portal';
  const toPage = (path: string) => () => {
    if (isPortal) navigate(path);
  };
  return {
    redirectTo: async (url: string) => {
      await openLink(url, torvekBaseUrl);
    },
    redirectToAccounts: toPage(ACCOUNTS_PATH),
    redirectToDeposit: toPage(DEPOSIT_PATH),
  };
}
