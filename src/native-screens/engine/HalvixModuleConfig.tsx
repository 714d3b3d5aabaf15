import { createContext, type ReactNode, useContext } from 'react';
import { QueryCacheProvider } from '~/platform/QueryCacheProvider';

type ModuleConfig = {
  /** The base address of the trading engine's REST interface. */
  marlUrl: string;
};

const ModuleConfigContext = createContext<ModuleConfig | undefined>(undefined);

/** Stands around each mounted screen. What the screen has read goes with it, so the next user never sees it. */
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
