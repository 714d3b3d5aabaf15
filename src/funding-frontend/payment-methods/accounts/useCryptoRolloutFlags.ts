import { RolloutFeatures, useRollout } from '../../core/user/RolloutProvider';
import { type CryptoRolloutFlags } from './accountChecks';

/**
 * Returns the crypto features that are enabled for the user. All flags are undefined while the rollouts are loading.
 */
export function useCryptoRolloutFlags(): CryptoRolloutFlags {
  const { isConfigLoading, shouldEnable } = useRollout();
  if (isConfigLoading) return {};
  return {
    isCryptoDepositEnabled: shouldEnable(RolloutFeatures.CryptoDeposit),
    isCryptoWithdrawalEnabled: shouldEnable(RolloutFeatures.CryptoWithdrawal),
    isCryptoTransferEnabled: shouldEnable(RolloutFeatures.CryptoTransfer),
  };
}
