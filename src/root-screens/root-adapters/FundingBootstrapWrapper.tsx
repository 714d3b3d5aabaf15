import { type ComponentType, type ReactNode } from 'react';
import { Bootstrap, type FundingBootstrapProps, HALVIX_ENV } from '~/funding-frontend';
import { type DispatchListenerRef, useDispatchListenerRef } from '../../app-shell/host-messages';
import { Environment, useEnvironmentSelector, useLocaleSelector, useThemeSelector } from '../../app-shell/store';
import { Fund } from '../../app-shell/trading-config';
import { useDismissScreen } from './hostDispatch';

/** Props that the host passes to the deposit, withdrawal and transfer screens. */
export type FundingHostProps = { accountID?: string; fund?: string };

const environments: Record<Environment, HALVIX_ENV> = {
  [Environment.UAT]: HALVIX_ENV.UAT,
  [Environment.Staging]: HALVIX_ENV.Stage,
  [Environment.Production]: HALVIX_ENV.Prod,
};

type ZelmoScreen = ComponentType<FundingBootstrapProps & { onClose: () => void }>;

/**
 * Returns the props for a funding flow. `zelmoScreen` replaces the flow for customers of the Polish division, except
 * for practice accounts.
 */
export function useFundingFlowProps(
  { accountID, fund }: FundingHostProps,
  ZelmoScreen: ZelmoScreen,
): FundingBootstrapProps {
  const dispatchListenerRef: DispatchListenerRef = useDispatchListenerRef();
  const onClose = useDismissScreen();
  const flow = { initialAccountId: accountID ?? null, appEnv: fund || Fund.LIVE, dispatchListenerRef };
  return { ...flow, zelmoScreen: <ZelmoScreen {...flow} onClose={onClose} /> };
}

/** Provides the funding package with the host's environment, theme and language. */
export function FundingBootstrapWrapper({ children }: { children: ReactNode }) {
  const env = environments[useEnvironmentSelector()];
  return (
    <Bootstrap theme={useThemeSelector()} locale={useLocaleSelector()} env={env}>
      {children}
    </Bootstrap>
  );
}
