/*
 * Opens the funding pages, choosing for each page between navigation inside the portal and a
 * redirect to another site. The hook gathers settings and division flags into one table, and the
 * function it returns looks up the requested page there.
 */
import { useNavigate } from '~/page-kit';
import { redirectTo } from '../core/api/redirectTo';
import { useDivisionConfigContext } from '../core/division/DivisionConfigProvider';
import { useSettings } from '../core/settings/SettingsProvider';

export const FundingRedirectComponent = {
  DEPOSIT: 'DEPOSIT',
  WITHDRAWAL: 'WITHDRAWAL',
  TRANSFER: 'TRANSFER',
  CARD_PROFILES: 'CARD PROFILES',
  BANK_ACCOUNT_PROFILES: 'BANK ACCOUNT PROFILES',
} as const;
export type FundingRedirectComponent = (typeof FundingRedirectComponent)[keyof typeof FundingRedirectComponent];

/**
 * Returns a function that opens a funding page. Depending on the division, the page is in the portal or on the separate
 * funding site.
 */
export function useRedirectToFunding() {
  const navigate = useNavigate();
  const { url, apps } = useSettings();
  // Until a division config is available, no flag is set and the targets lead to the separate
  // site.
  const integrated = useDivisionConfigContext()?.fundingHubIntegrated ?? {};
  const targets: {
    [component in FundingRedirectComponent]?: readonly [isInPortal: boolean | undefined, path: string, site: string];
  } = {
    DEPOSIT: [integrated.depositsEnabled, '/funding/deposit', url.funding.deposit],
    WITHDRAWAL: [integrated.withdrawalsEnabled, '/funding/withdraw', url.funding.withdraw],
    TRANSFER: [integrated.transfersEnabled, '/funding/transfer', url.funding.transfer],
    'CARD PROFILES': [integrated.cardProfilesEnabled, '/funding/card-profiles', `${apps.ff}/card-profiles`],
  };
  return (component: FundingRedirectComponent, accountId?: string) => {
    const target = targets[component];
    // `BANK ACCOUNT PROFILES` has no entry in the table, so it leads to the home page.
    if (!target) return navigate('/');
    const [isInPortal, path, site] = target;
    // For `DEPOSIT` and the account `A/1`, the portal path becomes `/funding/deposit/A%2F1`. Card
    // profiles ignore the account.
    const account =
      accountId && component !== FundingRedirectComponent.CARD_PROFILES ? `/${encodeURIComponent(accountId)}` : '';
    if (isInPortal) navigate(path + account);
    else void redirectTo(site + account);
  };
}
