import { createContext, type ReactNode, useContext } from 'react';

type HubApiHeaders = Record<string, string>;

/** Overrides how a subtree sends its requests. By default, requests are sent on behalf of the signed-in user. */
export type HubApi = {
  /** Whether the subtree is embedded in the back office, which authorises requests itself. */
  isFeAdmin: boolean;
  /** Returns headers that override all others. */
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
