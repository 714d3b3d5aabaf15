import { type ReactNode } from 'react';
import { useLocale, useTheme } from '~/design-system';
import { useAppEnv } from '~/funding-frontend';
import { BootstrapHubModule, CardProvider } from '~/hub';
import { SelectProvider } from '~/page-kit';

/**
 * React context providers for a hub page. Each page has its own instances, so that all data is reloaded when the user
 * returns from a payment.
 */
export const HubProviders = ({ children }: { children: ReactNode }) => (
  <BootstrapHubModule env="Prod" appEnv={useAppEnv().appEnv} theme={useTheme().type} locale={useLocale().locale}>
    {/* This provider's drawer uses the hub's translations, unlike the one for the funding pages. */}
    <SelectProvider>
      <CardProvider>{children}</CardProvider>
    </SelectProvider>
  </BootstrapHubModule>
);
