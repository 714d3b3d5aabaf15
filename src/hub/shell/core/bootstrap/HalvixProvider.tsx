/*
 * Shares the live or demo environment with the components below and derives flags from it.
 */
import { createContext, type ReactNode, useContext } from 'react';

export const HubAppEnv = { Live: 'live', Demo: 'demo' } as const;
export type HubAppEnv = (typeof HubAppEnv)[keyof typeof HubAppEnv];

export const AppMode = { Halvix: 'Halvix', WebApp: 'WebApp' } as const;
export type AppMode = (typeof AppMode)[keyof typeof AppMode];

type Halvix = { appEnv: HubAppEnv };

const HalvixContext = createContext<Halvix>({ appEnv: HubAppEnv.Live });

export const HalvixProvider = ({ appEnv, children }: Halvix & { children?: ReactNode }) => (
  <HalvixContext value={{ appEnv }}>{children}</HalvixContext>
);

export const useHalvix = () => useContext(HalvixContext);

export function useAppEnv() {
  // An empty value falls back to live, as does a missing provider through the context's default.
  const appEnv = useHalvix().appEnv || HubAppEnv.Live;
  // Any value other than 'demo' counts as live, so exactly one flag is true.
  const isDemo = appEnv === HubAppEnv.Demo;
  return { appEnv, isDemo, isLive: !isDemo };
}
