/*
 * Asks the rollout provider about three crypto features and returns the answers as the flags that
 * accountChecks reads, where undefined means undecided and false means refused.
 */
import { RolloutFeatures, useRollout } from '../../core/user/RolloutProvider';
import { type CryptoRolloutFlags } from './accountChecks';

/** What the user can do with crypto accounts. */
export function useCryptoRollout(): CryptoRolloutFlags {
  const { shouldEnable } = useRollout();
  return {
    isCryptoDepositEnabled: shouldEnable(RolloutFeatures.CryptoDeposit),
    isCryptoWithdrawalEnabled: shouldEnable(RolloutFeatures.CryptoWithdrawal),
    isCryptoTransferEnabled: shouldEnable(RolloutFeatures.CryptoTransfer),
  };
}
