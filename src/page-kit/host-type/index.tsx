import { createContext, type ReactNode, useContext } from 'react';

/**
 * Environment in which the pages run. It can't be derived from the platform, because the simulated phone runs in a
 * browser.
 */
export type HostType = 'phone' | 'webView' | 'portal' | 'backOffice';

const HostTypeContext = createContext<HostType>('phone');

export const HostTypeProvider = ({ hostType, children }: { hostType: HostType; children: ReactNode }) => (
  <HostTypeContext value={hostType}>{children}</HostTypeContext>
);

/** Returns the host type. Only `phone` is a mobile app. All others are web pages. */
export const useHostType = () => useContext(HostTypeContext);
