import { InputStatus } from '~/design-system';
import {
  type LegName,
  type RiskManagementLegState,
  type RiskManagementState,
  type RiskManagementValidity,
} from './RiskManagementState';

/** An amount that is refused counts like its price; a percentage only says so. */
const isPriceValid = ({ enabled, segment: { price, homeCurrency } }: RiskManagementLegState) =>
  enabled && price.status ? ![price.status, homeCurrency.status].includes(InputStatus.Invalid) : null;

/** Why a leg that is on can't be sent. */
function getLevelError(leg: LegName, state: RiskManagementLegState): RiskManagementValidity['levelError'] {
  const { price, homeCurrency } = state.segment;
  if (isPriceValid(state) === false) return { leg, message: price.message ?? homeCurrency.message };
  return state.enabled && !price.value ? { leg } : undefined;
}

/**
 * What a screen is told of its levels. Until everything typed has been calculated, no price is judged, and the last fault
 * stands: else whoever listens would hear it again with each key.
 */
export const getRiskManagementValidity = (
  legs: Pick<RiskManagementState, 'takeProfit' | 'stopLoss'>,
  isPending = false,
  lastError?: RiskManagementValidity['levelError'],
): RiskManagementValidity => {
  const { takeProfit, stopLoss } = legs;
  const previousError = lastError && legs[lastError.leg].enabled ? lastError : undefined;
  return {
    takeProfitEnabled: takeProfit.enabled,
    stopLossEnabled: stopLoss.enabled,
    takeProfitPriceValue: takeProfit.segment.price.value,
    stopLossPriceValue: stopLoss.segment.price.value,
    takeProfitPriceValid: isPending ? null : isPriceValid(takeProfit),
    stopLossPriceValid: isPending ? null : isPriceValid(stopLoss),
    levelError: isPending
      ? previousError
      : (getLevelError('takeProfit', takeProfit) ?? getLevelError('stopLoss', stopLoss)),
  };
};
