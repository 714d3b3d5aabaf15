import { createContext, type ReactNode, useContext } from 'react';

type HubApiHeaders = Record<string, string>;

/** How the calls of a subtree go out. Without any of it they are the customer's own. */
export type HubApi = {
  /** The pages are part of the back office, which authorises their calls itself. */
  isFeAdmin: boolean;
  /** Win over all other headers. */
  getHeaders: () => HubApiHeaders | undefined;
  onError: (nothing: null, error: unknown) => void;
};

const HubApiContext = createContext<HubApi | null>(null);

export const useHubApi = () => useContext(HubApiContext);

const noop = () => undefined;

export const HubApiProvider = ({
  isFeAdmin = false,
  getHeaders = noop,
  onError = noop,
  children,
}: Partial<HubApi> & { children?: ReactNode }) => (
  <HubApiContext value={{ isFeAdmin, getHeaders, onError }}>{children}</HubApiContext>
);
