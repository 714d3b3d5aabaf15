/*
 * Hands the engine's base address down the React tree through a context, so that components below
 * the provider can read it without props.
 */
import { createContext, type ReactNode, useContext } from 'react';

type ModuleConfig = {
  /** The base address of the trading engine's REST interface. */
  marlUrl: string;
};

const ModuleConfigContext = createContext<ModuleConfig | undefined>(undefined);

export function HalvixModuleConfig({ marlUrl, children }: ModuleConfig & { children?: ReactNode }) {
  return <ModuleConfigContext value={{ marlUrl }}>{children}</ModuleConfigContext>;
}

export function useModuleConfig() {
  // The context's default is undefined, which makes a missing provider detectable here.
  const config = useContext(ModuleConfigContext);
  if (!config) throw new Error('useModuleConfig needs a HalvixModuleConfig above it');
  return config;
}
