import { createContext, type ReactNode, useContext } from 'react';

/** Who shows the pages. The stand-in phone runs in a browser, so the engine can't tell. */
export type HostType = 'phone' | 'webView' | 'portal' | 'backOffice';

const HostTypeContext = createContext<HostType>('phone');

export const HostTypeProvider = ({ hostType, children }: { hostType: HostType; children: ReactNode }) => (
  <HostTypeContext value={hostType}>{children}</HostTypeContext>
);

/** Only the phone is mobile; the other three are pages of a browser. */
export const useHostType = () => useContext(HostTypeContext);
