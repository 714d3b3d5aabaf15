import { RolloutFeatures, useRollout } from '../../core/user/RolloutProvider';
import { type CryptoRolloutFlags } from './accountChecks';

/** What the user can do with crypto accounts, once it is known. */
export function useCryptoRolloutFlags(): CryptoRolloutFlags {
  const { isConfigLoading, shouldEnable } = useRollout();
  if (isConfigLoading) return {};
  return {
    isCryptoDepositEnabled: shouldEnable(RolloutFeatures.CryptoDeposit),
    isCryptoWithdrawalEnabled: shouldEnable(RolloutFeatures.CryptoWithdrawal),
    isCryptoTransferEnabled: shouldEnable(RolloutFeatures.CryptoTransfer),
  };
}
