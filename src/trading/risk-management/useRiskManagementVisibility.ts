import { useEffect, useEffectEvent, useState } from 'react';
import { useAsyncStorage } from '../data/storage/useAsyncStorage';
import { useHasBeenTrue } from './useHasBeenTrue';

type RiskManagementVisibilityRecord = { isHidden: boolean };

export type RiskManagementVisibilityOptions = {
  /** Whether the order or trade already has levels. The editor is then initially switched on. */
  isRiskManagementEnabled: boolean;
  setVisibilityData?: (isVisible: boolean) => void;
};

/**
 * Returns whether the editor for take profit and stop loss is switched on. The user's choice is stored on the device.
 */
export function useRiskManagementVisibility({
  isRiskManagementEnabled,
  setVisibilityData,
}: RiskManagementVisibilityOptions) {
  const [readVisibility, storeVisibility] = useAsyncStorage<RiskManagementVisibilityRecord>('RISK_MANAGEMENT_ENABLED', {
    isHidden: true,
  });
  // If the levels are removed on another device, the editor must stay on so that the user's input remains visible.
  const hadLevels = useHasBeenTrue(isRiskManagementEnabled);
  const [storedVisibility, setStoredVisibility] = useState<boolean>();
  const [chosenVisibility, setChosenVisibility] = useState<boolean>();

  const receive = useEffectEvent((record: RiskManagementVisibilityRecord | null) => {
    // The user's choice on this screen takes precedence over a stored one that loads later.
    if (chosenVisibility !== undefined) return;
    const isVisible = record?.isHidden === false;
    setStoredVisibility(isVisible);
    setVisibilityData?.(isVisible);
  });
  const getRiskManagementVisibilityData = useEffectEvent(readVisibility);
  useEffect(() => {
    if (hadLevels) return undefined;
    let isActive = true;
    void getRiskManagementVisibilityData().then((record) => isActive && receive(record));
    return () => {
      isActive = false;
    };
  }, [hadLevels]);

  return {
    riskManagementVisiblity: chosenVisibility ?? (hadLevels || storedVisibility === true),
    setRiskManagementVisibility: (isVisible: boolean) => {
      setChosenVisibility(isVisible);
      // If storing the choice fails, it still applies to this screen.
      storeVisibility({ isHidden: !isVisible }).catch(() => undefined);
      setVisibilityData?.(isVisible);
    },
  };
}
