import { createContext, type ReactNode, useContext } from 'react';
import { type DispatchListenerRef, type HostEventHandler, useHostEventHandler } from '~/app-shell/host-messages';

/** Whether the screens serve an account with real money. */
export const FundingAppEnv = { Live: 'live', Demo: 'demo' } as const;
export type FundingAppEnv = (typeof FundingAppEnv)[keyof typeof FundingAppEnv];

/** The host events that the funding flows know. */
export const HalvixActions = {
  APP_FOREGROUND: 'APP_FOREGROUND',
  CARD_SCAN_FINISHED: 'CARD_SCAN_FINISHED',
} as const;

type Halvix = {
  /** Holds the handler of the screen that hears the host's events. */
  dispatchListenerRef: DispatchListenerRef | null;
  appEnv: FundingAppEnv;
};

const HalvixContext = createContext<Halvix>({ dispatchListenerRef: null, appEnv: FundingAppEnv.Live });

export function HalvixProvider({ dispatchListenerRef, appEnv, children }: Halvix & { children?: ReactNode }) {
  return <HalvixContext value={{ dispatchListenerRef, appEnv }}>{children}</HalvixContext>;
}

export const useHalvix = () => useContext(HalvixContext);

/** Hears the host's events while the step is mounted, in place of the step before. Outside the app there are none. */
export const useHostEvents = (handler: HostEventHandler) =>
  useHostEventHandler(useHalvix().dispatchListenerRef ?? undefined, handler);

export function useAppEnv() {
  const appEnv = useHalvix().appEnv || FundingAppEnv.Live;
  const isDemo = appEnv === FundingAppEnv.Demo;
  return { appEnv, isDemo, isLive: !isDemo };
}

/** The host names the fund in any letter case. */
export const parseAppEnv = (fund: string | null | undefined): FundingAppEnv =>
  fund?.toLowerCase() === FundingAppEnv.Demo ? FundingAppEnv.Demo : FundingAppEnv.Live;
