import { RiskManagement, type RiskManagementProps } from './RiskManagement';
import { type RiskManagementVisibilityOptions, useRiskManagementVisibility } from './useRiskManagementVisibility';

type Props = Omit<RiskManagementProps, 'enabled' | 'setRiskManagementEnabled'> &
  Partial<RiskManagementVisibilityOptions>;

/** Take profit and stop loss editor that remembers whether the user has switched it on. */
export function RiskManagementWithVisibility({ isRiskManagementEnabled = false, setVisibilityData, ...panel }: Props) {
  const { riskManagementVisiblity, setRiskManagementVisibility } = useRiskManagementVisibility({
    isRiskManagementEnabled,
    setVisibilityData,
  });
  return (
    <RiskManagement
      {...panel}
      enabled={riskManagementVisiblity}
      setRiskManagementEnabled={setRiskManagementVisibility}
    />
  );
}
