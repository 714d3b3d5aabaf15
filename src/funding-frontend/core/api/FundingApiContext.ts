import { createContext, useContext } from 'react';

/** Front ends that use the funding back end. */
export const FundingSource = {
  FUNDING_FRONTEND: 'ff',
  HUB: 'hub',
  MOBILE: 'mobile',
  MOBILE_WEBVIEW: 'webview',
  FEADMIN: 'feadmin',
} as const;
export type FundingSource = (typeof FundingSource)[keyof typeof FundingSource];

/**
 * Access token, logout and redirects for requests to the funding back end. Provided by the host of the funding screens.
 */
export type FundingApi = {
  source: FundingSource | '';
  getToken: () => Promise<string | null | undefined> | null;
  logout: (options: { logoutParams: { returnTo: string } }) => unknown;
  /** Whether the flow that sent the request is still mounted. Defaults to true. */
  isMounted?: () => boolean;
  /** Whether access tokens come from the identity provider. */
  isAuth0Enabled: boolean;
  /** Whether the page is part of the back office, which authorises the requests itself. */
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
