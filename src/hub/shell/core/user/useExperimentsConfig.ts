/*
 * Loads the experiments file from the address in the settings, without authentication. `getConfig`
 * doesn't reject when the request fails: it logs the error and returns the built-in experiments.
 * An empty response gives the same fallback, but without a log entry.
 */
import { useAjax } from '../api/useAjax';
import { useLogger } from '../logging/useLogger';
import { useSettings } from '../settings/SettingsProvider';
import { defaultExperiments, type HubExperimentsConfig } from './experiments';

export function useExperimentsConfig() {
  const { get } = useAjax();
  const { logError } = useLogger();
  const { experiments } = useSettings().apps;
  /** Falls back to the built-in experiments if the file can't be loaded. */
  const getConfig = async (): Promise<HubExperimentsConfig> => {
    try {
      const config = await get<HubExperimentsConfig>(experiments, { unauthenticated: true });
      if (config) return config;
    } catch (error) {
      logError('[HUB] Unable to read experiments!', error);
    }
    return defaultExperiments;
  };
  return { getConfig };
}
