import { createContext, type ReactNode, useContext } from 'react';
import { QueryCacheProvider } from '~/platform/QueryCacheProvider';

type ModuleConfig = {
  /** Base URL of the trading engine's REST API. */
  marlUrl: string;
};

const ModuleConfigContext = createContext<ModuleConfig | undefined>(undefined);

/**
 * Provides a mounted screen with the engine's URL and its own query cache. The cache is cleared on unmount, so that the
 * next user never sees its data.
 */
export const HalvixModuleConfig = ({ marlUrl, children }: ModuleConfig & { children?: ReactNode }) => (
  <ModuleConfigContext value={{ marlUrl }}>
    <QueryCacheProvider>{children}</QueryCacheProvider>
  </ModuleConfigContext>
);

export function useModuleConfig() {
  const config = useContext(ModuleConfigContext);
  if (!config) throw new Error('useModuleConfig must be used within a HalvixModuleConfig');
  return config;
}
