import { useEffect, useEffectEvent, useState } from 'react';
import { getTradingStorageKey } from '~/app-shell/trading-config';
import { useAsync } from '~/page-kit';
import { AppMode } from '../core/bootstrap/HalvixProvider';
import { useUserContext } from '../core/user/UserProvider';
import { useStorage } from '../core/useStorage';
import { Funnel } from './Funnel';
import { type CfdFunnelStatus } from './FunnelStatus';
import { mapCFDToFunnelConfig } from './funnelRules';

type Props = CfdFunnelStatus & {
  appMode: AppMode;
  /** ID of any of the user's trading accounts. The trading app's storage keys are derived from this ID. */
  engineAccountId?: string;
  onReload?: () => void;
};

type StoredFunnelState = { wasInProgress: boolean; hasSeenShares: boolean };

/** Progress of the user's share trading application. Hidden once the user has seen that it was approved. */
export function CFDFunnel({ appMode, engineAccountId, onReload, ...cfdFunnel }: Props) {
  const state = mapCFDToFunnelConfig(appMode, cfdFunnel);
  const status = state?.status;
  const userId = useUserContext()?.user.user_id;
  const [getFlag, storeFlag] = useStorage('cfd_funnel', 'false');
  const [getSeen] = useStorage(getTradingStorageKey(engineAccountId, 'SHARE_CFDS_ENABLED'), { hasBeenSeen: false });

  // Reads the storage only when the status changes. Otherwise the success message would disappear as soon as it is
  // marked as seen.
  const [storedState, setStoredState] = useState<StoredFunnelState & { status: typeof status }>();
  useAsync(
    async () => {
      const [flag, seen] = await Promise.all([getFlag(), getSeen()]);
      return { status, wasInProgress: flag === 'true', hasSeenShares: !!seen?.hasBeenSeen };
    },
    setStoredState,
    () => undefined,
    [status],
  );

  const isLoaded = !!state && !!userId && storedState?.status === status;
  const isHidden = appMode === AppMode.Halvix ? storedState?.hasSeenShares : !storedState?.wasInProgress;
  const isShown = isLoaded && !(status === 'APPROVED' && isHidden);

  const storeProgress = useEffectEvent(() =>
    storeFlag(status === 'APPROVED' ? 'false' : 'true').catch(() => undefined),
  );
  useEffect(() => {
    if (isShown) void storeProgress();
  }, [isShown, status]);

  if (!isShown) return null;
  return (
    <Funnel
      status={state.status}
      bannerType={state.bannerType}
      nextStepType={state.nextStep}
      funnelConfig={{ type: 'CFD', onCfdFunnelReload: onReload }}
    />
  );
}
