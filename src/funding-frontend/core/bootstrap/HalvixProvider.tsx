import { createContext, type ReactNode, useContext } from 'react';
import { type DispatchListenerRef, type HostEventHandler, useHostEventHandler } from '~/app-shell/host-messages';

/** Whether the funding screens use live or demo accounts. */
export const FundingAppEnv = { Live: 'live', Demo: 'demo' } as const;
export type FundingAppEnv = (typeof FundingAppEnv)[keyof typeof FundingAppEnv];

/** Host events that the funding flows handle. */
export const HalvixActions = {
  APP_FOREGROUND: 'APP_FOREGROUND',
  CARD_SCAN_FINISHED: 'CARD_SCAN_FINISHED',
} as const;

type Halvix = {
  /** Ref to the current handler for host events. Null outside the native app. */
  dispatchListenerRef: DispatchListenerRef | null;
  appEnv: FundingAppEnv;
};

const HalvixContext = createContext<Halvix>({ dispatchListenerRef: null, appEnv: FundingAppEnv.Live });

export function HalvixProvider({ dispatchListenerRef, appEnv, children }: Halvix & { children?: ReactNode }) {
  return <HalvixContext value={{ dispatchListenerRef, appEnv }}>{children}</HalvixContext>;
}

export const useHalvix = () => useContext(HalvixContext);

/**
 * Handles host events while the component is mounted, and replaces the previous handler. No-op outside the native app.
 */
export const useHostEvents = (handler: HostEventHandler) =>
  useHostEventHandler(useHalvix().dispatchListenerRef ?? undefined, handler);

export function useAppEnv() {
  const appEnv = useHalvix().appEnv || FundingAppEnv.Live;
  const isDemo = appEnv === FundingAppEnv.Demo;
  return { appEnv, isDemo, isLive: !isDemo };
}

/** Converts the host's `fund` value to an app environment, ignoring its case. Defaults to live. */
export const parseAppEnv = (fund: string | null | undefined): FundingAppEnv =>
  fund?.toLowerCase() === FundingAppEnv.Demo ? FundingAppEnv.Demo : FundingAppEnv.Live;
