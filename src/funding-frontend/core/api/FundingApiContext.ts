import { createContext, useContext } from 'react';

/** The front ends that call the funding back end. */
export const FundingSource = {
  FUNDING_FRONTEND: 'ff',
  HUB: 'hub',
  MOBILE: 'mobile',
  MOBILE_WEBVIEW: 'webview',
  FEADMIN: 'feadmin',
} as const;
export type FundingSource = (typeof FundingSource)[keyof typeof FundingSource];

/** What the client needs from whoever mounts the funding screens. */
export type FundingApi = {
  source: FundingSource | '';
  getToken: () => Promise<string | null | undefined> | null;
  logout: (options: { logoutParams: { returnTo: string } }) => unknown;
  /** Whether the flow that calls is still there; a page always is. */
  isMounted?: () => boolean;
  /** Whether tokens come from the identity provider. */
  isAuth0Enabled: boolean;
  /** The page is part of the back office, which authorises its calls itself. */
  isFeAdmin?: boolean;
  redirectToVerifyEmailPage: () => unknown;
  redirectToAgreementsPage: () => unknown;
};

const returnNull = () => null;

export const FundingApiContext = createContext<FundingApi>({
  source: '',
  getToken: returnNull,
  logout: returnNull,
  isAuth0Enabled: false,
  redirectToVerifyEmailPage: returnNull,
  redirectToAgreementsPage: returnNull,
});

export const useFundingApi = () => useContext(FundingApiContext);
