import { InputStatus } from '~/design-system';
import {
  type RiskManagementLegState,
  type RiskManagementState,
  type RiskManagementValidity,
} from './RiskManagementState';

/** An amount that is refused counts like its price; a percentage only says so. */
const isPriceValid = ({ enabled, segment: { price, homeCurrency } }: RiskManagementLegState) =>
  enabled && price.status ? ![price.status, homeCurrency.status].includes(InputStatus.Invalid) : null;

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
