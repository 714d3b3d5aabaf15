import { type ReactNode, useState } from 'react';
import { Spinner } from '~/design-system/hub';
import { useAsync } from '~/page-kit';
import { DivisionConfigContext, useDivisionConfig } from '../../shell/core/division/DivisionConfigProvider';
import { type HubDivisionConfig } from '../../shell/core/division/HubDivisionConfig';
import { useUserContext } from '../../shell/core/user/UserProvider';
import { type FeAdminErrorHandler } from './feAdminTypes';

/**
 * Provides the configuration of the client's division. Falls back to an empty configuration if the request fails, and
 * reports the error to the host.
 */
export function FeadminDivisionProvider({ onError, children }: { onError: FeAdminErrorHandler; children: ReactNode }) {
  const { getDivisionConfig } = useDivisionConfig();
  const division = useUserContext()?.division.division_id;
  const [config, setConfig] = useState<HubDivisionConfig>();
  useAsync(
    getDivisionConfig,
    (response) => setConfig(response ?? {}),
    (error) => {
      setConfig({});
      onError(`Error during loading division config (divisionId=${division}).`, error);
    },
    [division],
  );
  return config ? <DivisionConfigContext value={config}>{children}</DivisionConfigContext> : <Spinner />;
}
