/*
 * Reads single settings from the store's context, with fallbacks for fields that the partial state
 * may lack, and derives the engine's URL from environment and flavour. The hooks share one context
 * value, so a component that uses any of them re-renders whenever that value changes, not just for
 * its own setting.
 */
import { useContext } from 'react';
import { Locale, Theme } from '~/design-system';
import { type BuildEnvironment, getServiceUrls } from '~/platform/environments';
import { type BridgeState, Environment, Flavour, type NativeAccount, type NativeConfigs } from './BridgeState';
import { StoreContext } from './StoreContext';

const useBridgeState = (): Partial<BridgeState> => useContext(StoreContext)[0];

export const useThemeSelector = (): Theme => useBridgeState().theme || Theme.Dark;
export const useLocaleSelector = (): Locale => useBridgeState().locale || Locale.en;
export const useEnvironmentSelector = (): Environment => useBridgeState().environment || Environment.Production;
export const useNativeAccountSelector = (): NativeAccount | undefined => useBridgeState().nativeSelectedAccount;
export const useAccountListHiddenSelector = (): boolean => useBridgeState().accountListHidden ?? false;

/**
 * A shared constant, so the fallback is the same object on each render and doesn't retrigger
 * effects that depend on it.
 */
const emptyConfigs: Partial<NativeConfigs> = {};
export const useNativeConfigsSelector = (): Partial<NativeConfigs> => useBridgeState().nativeConfigs ?? emptyConfigs;

const buildEnvironments: Record<Environment, BuildEnvironment> = {
  [Environment.Production]: 'production',
  [Environment.Staging]: 'staging',
  [Environment.UAT]: 'uat',
};

/** Returns the base URL of the trading engine's REST API. */
export function useMARLUrlSelector(): string {
  const { enginePractice, engineTrade } = getServiceUrls(buildEnvironments[useEnvironmentSelector()]);
  // A missing flavour selects the practice engine, too.
  return useBridgeState().flavour === Flavour.Trade ? engineTrade : enginePractice;
}

/** Returns a stable function that sends an action to the host. */
export const useDispatch = () => useContext(StoreContext)[1];
