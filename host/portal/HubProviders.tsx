import { type ReactNode } from 'react';
import { useLocale, useTheme } from '~/design-system';
import { useAppEnv } from '~/funding-frontend';
import { BootstrapHubModule, CardProvider } from '~/hub';
import { SelectProvider } from '~/page-kit';

/**
 * What the hub's pages need. Each brings its own, so that all is read afresh when the customer comes back from a
 * payment.
 */
export const HubProviders = ({ children }: { children: ReactNode }) => (
  <BootstrapHubModule env="Prod" appEnv={useAppEnv().appEnv} theme={useTheme().type} locale={useLocale().locale}>
    {/* Its drawer speaks with the hub's texts, unlike that of the funding pages. */}
    <SelectProvider>
      <CardProvider>{children}</CardProvider>
    </SelectProvider>
  </BootstrapHubModule>
);
