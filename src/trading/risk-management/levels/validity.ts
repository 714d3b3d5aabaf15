import { InputStatus } from '~/design-system';
import {
  type RiskManagementLegState,
  type RiskManagementState,
  type RiskManagementValidity,
} from './RiskManagementState';

const isPriceValid = ({ enabled, segment: { price } }: RiskManagementLegState) =>
  enabled && price.status ? price.status !== InputStatus.Invalid : null;

/** What a screen is told of its levels. Until everything typed has been calculated, no price is judged. */
export const validityOf = (
  { takeProfit, stopLoss }: Pick<RiskManagementState, 'takeProfit' | 'stopLoss'>,
  isPending = false,
): RiskManagementValidity => ({
  takeProfitEnabled: takeProfit.enabled,
  stopLossEnabled: stopLoss.enabled,
  takeProfitPriceValue: takeProfit.segment.price.value,
  stopLossPriceValue: stopLoss.segment.price.value,
  takeProfitPriceValid: isPending ? null : isPriceValid(takeProfit),
  stopLossPriceValid: isPending ? null : isPriceValid(stopLoss),
});
