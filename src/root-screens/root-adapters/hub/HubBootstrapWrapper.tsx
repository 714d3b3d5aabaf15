import { type ReactNode } from 'react';
import { BootstrapHubModule } from '~/hub';
import { Environment, useEnvironmentSelector, useLocaleSelector, useThemeSelector } from '../../../app-shell/store';

/** Provides the hub package with the host's environment, theme and language. Always uses live mode. */
export function HubBootstrapWrapper({ children }: { children?: ReactNode }) {
  const env = useEnvironmentSelector() === Environment.Production ? 'Prod' : 'Dev';
  return (
    <BootstrapHubModule theme={useThemeSelector()} locale={useLocaleSelector()} env={env} appEnv="live">
      {children}
    </BootstrapHubModule>
  );
}
