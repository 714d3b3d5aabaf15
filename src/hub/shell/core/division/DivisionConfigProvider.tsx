/*
 * Loads the configuration of the user's division and shares it through two contexts, one for the
 * data and one for the load state. The provider passes the request from `useDivisionConfig` to
 * `useLoadWhenSignedIn`, which decides when to send it. Components below the provider read the
 * results with the two context hooks and can call `reload` after a failure.
 */
import { createContext, type ReactNode, useContext } from 'react';
import { useAjax } from '../api/useAjax';
import { useLogger } from '../logging/useLogger';
import { type LoadState, useLoadWhenSignedIn } from '../useLoadWhenSignedIn';
import { type HubDivisionConfig } from './HubDivisionConfig';

/** Undefined while loading, and an empty object if the request failed. */
export const DivisionConfigContext = createContext<HubDivisionConfig | null | undefined>(null);

export const useDivisionConfigContext = () => useContext(DivisionConfigContext);

const DivisionConfigLoadStateContext = createContext<LoadState>({ hasFailed: false, reload: () => undefined });

/** Returns whether the configuration failed to load, and a function to retry. */
export const useDivisionConfigLoadState = () => useContext(DivisionConfigLoadStateContext);

export function useDivisionConfig() {
  const { get } = useAjax();
  return { getDivisionConfig: () => get<HubDivisionConfig>('v1/divisionConfig') };
}

/**
 * Kept outside the component so that the context value stays the same object across renders after
 * a failure, and consumers don't render again needlessly.
 */
const emptyConfig: HubDivisionConfig = {};

export function DivisionConfigProvider({ children }: { children?: ReactNode }) {
  const { getDivisionConfig } = useDivisionConfig();
  const { logError } = useLogger();
  // The callback runs after each failed attempt, also if an earlier response is still in use and
  // `hasFailed` therefore stays false.
  const { data, hasFailed, reload } = useLoadWhenSignedIn(getDivisionConfig, (error) =>
    logError('Error during loading division config!', error),
  );
  return (
    <DivisionConfigLoadStateContext value={{ hasFailed, reload }}>
      <DivisionConfigContext value={hasFailed ? emptyConfig : data}>{children}</DivisionConfigContext>
    </DivisionConfigLoadStateContext>
  );
}
