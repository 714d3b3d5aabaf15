import { useEffect, useEffectEvent, useState } from 'react';
import { useAsyncStorage } from '../data/storage/useAsyncStorage';
import { useHasBeenTrue } from './useHasBeenTrue';

type RiskManagementVisibilityRecord = { isHidden: boolean };

export type RiskManagementVisibilityOptions = {
  /** Whether the order or trade has a level already: then the panel opens expanded. */
  isRiskManagementEnabled: boolean;
  setVisibilityData?: (isVisible: boolean) => void;
};

/** Whether the panel of take profit and stop loss is expanded; the user's choice is kept on the device. */
export function useRiskManagementVisibility({
  isRiskManagementEnabled,
  setVisibilityData,
}: RiskManagementVisibilityOptions) {
  const [readVisibility, storeVisibility] = useAsyncStorage<RiskManagementVisibilityRecord>('RISK_MANAGEMENT_ENABLED', {
    isHidden: true,
  });
  // Levels that are removed elsewhere mustn't fold away what the user has typed meanwhile.
  const hadLevels = useHasBeenTrue(isRiskManagementEnabled);
  const [stored, setStored] = useState<boolean>();
  const [chosen, setChosen] = useState<boolean>();

  const receive = useEffectEvent((record: RiskManagementVisibilityRecord | null) => {
    // What the user does on this screen counts more than an earlier choice, however late that is read.
    if (chosen !== undefined) return;
    const isVisible = record?.isHidden === false;
    setStored(isVisible);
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
    riskManagementVisiblity: chosen ?? (hadLevels || stored === true),
    setRiskManagementVisibility: (isVisible: boolean) => {
      setChosen(isVisible);
      // A choice that can't be kept holds for this screen all the same.
      storeVisibility({ isHidden: !isVisible }).catch(() => undefined);
      setVisibilityData?.(isVisible);
    },
  };
}
