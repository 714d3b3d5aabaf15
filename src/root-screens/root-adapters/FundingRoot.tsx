import { type ReactNode } from 'react';
import { Bootstrap, HALVIX_ENV } from '~/funding-frontend';
import { type DispatchListenerRef, useDispatchListenerRef } from '../../app-shell/host-messages';
import { Environment, useEnvironmentSelector, useLocaleSelector, useThemeSelector } from '../../app-shell/store';
import { Fund } from '../../app-shell/trading-config';

/** What the host passes to the three funding screens. */
export type FundingHostProps = { accountID?: string; fund?: string };

const environments: Record<Environment, HALVIX_ENV> = {
  [Environment.UAT]: HALVIX_ENV.UAT,
  [Environment.Staging]: HALVIX_ENV.Stage,
  [Environment.Production]: HALVIX_ENV.Prod,
};

/** What a funding flow takes from the host, whatever it does with the money. */
export function useFundingFlow({ accountID, fund }: FundingHostProps) {
  const dispatchListenerRef: DispatchListenerRef = useDispatchListenerRef();
  return { initialAccountId: accountID ?? null, appEnv: fund || Fund.LIVE, dispatchListenerRef };
}

/** The funding package in the host's environment, theme and language. */
export function FundingRoot({ children }: { children: ReactNode }) {
  const env = environments[useEnvironmentSelector()];
  return (
    <Bootstrap theme={useThemeSelector()} locale={useLocaleSelector()} env={env}>
      {children}
    </Bootstrap>
  );
}
