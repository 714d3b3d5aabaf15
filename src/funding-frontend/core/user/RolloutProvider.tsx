import { createContext, type ReactNode, useCallback, useContext, useState } from 'react';
import { isRolledOut, type RolloutEntry, useAsyncWithRetry } from '~/page-kit';
import { isPermanentError } from '~/platform/retries';
import { CacheKey } from '../api/CacheProvider';
import { useAjax } from '../api/useAjax';
import { useCurrentUser } from './UserProvider';

/** Features with a gradual rollout. The values are paths in the experiments configuration. */
export const RolloutFeatures = {
  Demo: 'demo',
  AchAdvance: 'funding.ach_advance',
  FullRollout: 'funding.fullRollout',
  HubRollout: 'hub.gradualRollout',
  CryptoDeposit: 'funding.cryptoDeposit',
  CryptoWithdrawal: 'funding.cryptoWithdraw',
  CryptoTransfer: 'funding.cryptoTransfer',
} as const;
export type RolloutFeatures = (typeof RolloutFeatures)[keyof typeof RolloutFeatures];

type Experiment = { divisions?: Record<string, RolloutEntry | undefined> };
type ExperimentTree = { [name: string]: ExperimentTree | Experiment | undefined };
export type FundingExperiments = { experiments?: ExperimentTree };

type RolloutState = {
  /** Null until loaded. */
  experiments: FundingExperiments | null;
  /**
   * Whether an attempt to load the experiments has failed. Only `retry` resets this value. The next attempt starts
   * automatically after a delay, unless `retry` is called earlier.
   */
  hasFailed: boolean;
  retry: () => void;
};
const RolloutContext = createContext<RolloutState>({ experiments: null, hasFailed: false, retry: () => undefined });

export function useExperimentsConfig() {
  const { get } = useAjax();
  return {
    getConfig: () => get<FundingExperiments>('/api/v1/experiments-config', { cacheKey: CacheKey.EXPERIMENTS }),
  };
}

export function RolloutProvider({ children }: { children?: ReactNode }) {
  const { getConfig } = useExperimentsConfig();
  const [experiments, setExperiments] = useState<FundingExperiments | null>(null);
  const [hasFailed, setHasFailed] = useState(false);
  const [retryCount, setRetryCount] = useState(0);
  useAsyncWithRetry(
    async () => {
      const response = await getConfig();
      if (response === undefined) throw new Error('The request ended in a logout or a redirect');
      return response;
    },
    (response) => setExperiments(response ?? {}),
    (error) => {
      // A permanent error means that the back end has no experiments, so all features are off.
      if (isPermanentError(error)) setExperiments({});
      else setHasFailed(true);
    },
    [retryCount],
  );
  const retry = () => {
    setHasFailed(false);
    setRetryCount(retryCount + 1);
  };
  return <RolloutContext value={{ experiments, hasFailed, retry }}>{children}</RolloutContext>;
}

function findExperiment({ experiments }: FundingExperiments, feature: RolloutFeatures) {
  const experiment = feature
    .split('.')
    .reduce<ExperimentTree | undefined>((tree, name) => tree?.[name] as ExperimentTree | undefined, experiments);
  return experiment as Experiment | undefined;
}

/** Returns a function that checks whether a feature is enabled for the user, and the loading state of the rollouts. */
export function useRollout() {
  const user = useCurrentUser();
  const { experiments, hasFailed, retry } = useContext(RolloutContext);
  // Memoised, because callers may use the function as an effect dependency.
  const shouldEnable = useCallback(
    (feature: RolloutFeatures) => {
      if (!user || !experiments) return false;
      const entry = findExperiment(experiments, feature)?.divisions?.[String(user.division_id)];
      return isRolledOut(entry, user.segmentation_percentage);
    },
    [user, experiments],
  );
  return { isConfigLoading: !user || !experiments, hasFailed, retry, shouldEnable };
}
