import { type ReactNode } from 'react';
import { useLocale, useTheme } from '~/design-system';
import { useAppEnv } from '~/funding-frontend';
import { BootstrapHubModule, CardProvider } from '~/hub';
import { SelectProvider } from '~/page-kit';

/**
 * Providers for a page of the hub. Each page has its own, so that all data is reloaded when the user returns from a
 * payment.
 */
export const HubProviders = ({ children }: { children: ReactNode }) => (
  <BootstrapHubModule env="Prod" appEnv={useAppEnv().appEnv} theme={useTheme().type} locale={useLocale().locale}>
    {/* The drawer of this provider uses the hub's texts, unlike the one of the funding pages. */}
    <SelectProvider>
      <CardProvider>{children}</CardProvider>
    </SelectProvider>
  </BootstrapHubModule>
);
