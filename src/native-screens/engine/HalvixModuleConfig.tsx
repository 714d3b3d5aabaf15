import { createContext, type ReactNode, useContext } from 'react';
import { QueryCacheProvider } from '~/platform/QueryCacheProvider';

type ModuleConfig = {
  /** Base URL of the trading engine's REST API. */
  marlUrl: string;
};

const ModuleConfigContext = createContext<ModuleConfig | undefined>(undefined);

/**
 * Wraps each mounted screen. The screen's cached data is deleted when it closes, so that the next user never sees it.
 */
export const HalvixModuleConfig = ({ marlUrl, children }: ModuleConfig & { children?: ReactNode }) => (
  <ModuleConfigContext value={{ marlUrl }}>
    <QueryCacheProvider>{children}</QueryCacheProvider>
  </ModuleConfigContext>
);

export function useModuleConfig() {
  const config = useContext(ModuleConfigContext);
  if (!config) throw new Error('useModuleConfig needs a HalvixModuleConfig above it');
  return config;
}
