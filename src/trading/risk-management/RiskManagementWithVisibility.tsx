import { RiskManagement, type RiskManagementProps } from './RiskManagement';
import { type RiskManagementVisibilityOptions, useRiskManagementVisibility } from './useRiskManagementVisibility';

type Props = Omit<RiskManagementProps, 'enabled' | 'setRiskManagementEnabled'> &
  Partial<RiskManagementVisibilityOptions>;

/** The editor of take profit and stop loss that opens as the user left it last. */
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
