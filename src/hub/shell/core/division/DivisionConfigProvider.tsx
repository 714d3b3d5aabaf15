import { createContext, type ReactNode, useContext } from 'react';
import { useAjax } from '../api/useAjax';
import { useLogger } from '../logging/useLogger';
import { type SharedLoad, useSignedInLoad } from '../useSignedInLoad';
import { type HubDivisionConfig } from './HubDivisionConfig';

/** Nothing while the configuration is on the way, an empty record when the load has failed. */
export const DivisionConfigContext = createContext<HubDivisionConfig | null | undefined>(null);

export const useDivisionConfigContext = () => useContext(DivisionConfigContext);

const DivisionConfigLoadContext = createContext<SharedLoad>({ hasFailed: false, reload: () => undefined });

/** For screens that can't do without the configuration: whether the load has failed, and another try. */
export const useDivisionConfigLoad = () => useContext(DivisionConfigLoadContext);

export function useDivisionConfig() {
  const { get } = useAjax();
  return { getDivisionConfig: () => get<HubDivisionConfig>('v1/divisionConfig') };
}

const unknown: HubDivisionConfig = {};

export function DivisionConfigProvider({ children }: { children?: ReactNode }) {
  const { getDivisionConfig } = useDivisionConfig();
  const { logError } = useLogger();
  const { data, hasFailed, reload } = useSignedInLoad(getDivisionConfig, (error) =>
    logError('Error during loading division config!', error),
  );
  return (
    <DivisionConfigLoadContext value={{ hasFailed, reload }}>
      <DivisionConfigContext value={hasFailed ? unknown : data}>{children}</DivisionConfigContext>
    </DivisionConfigLoadContext>
  );
}
