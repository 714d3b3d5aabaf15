import { InputStatus } from '~/design-system';
import {
  type LegName,
  type RiskManagementLegState,
  type RiskManagementState,
  type RiskManagementValidity,
} from './RiskManagementState';

/** An invalid amount makes the price invalid, too. An invalid percentage doesn't. */
const isPriceValid = ({ enabled, segment: { price, homeCurrency } }: RiskManagementLegState) =>
  enabled && price.status ? ![price.status, homeCurrency.status].includes(InputStatus.Invalid) : null;

/** Returns an error if the level is enabled but can't be sent. */
function getLevelError(leg: LegName, state: RiskManagementLegState): RiskManagementValidity['levelError'] {
  const { price, homeCurrency } = state.segment;
  if (isPriceValid(state) === false) return { leg, message: price.message ?? homeCurrency.message };
  return state.enabled && !price.value ? { leg } : undefined;
}

/**
 * Returns the state of the levels for the screen. During a calculation, prices aren't validated and the last error is
 * kept. Otherwise, screen readers would announce the error again after each keystroke.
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
