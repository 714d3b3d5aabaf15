import { TradingInputType } from '~/design-system';
import { type RiskManagementField } from '../../data/enumerations/trading';
import { type SegmentChange } from '../../order-controls/levels/segment';
import { fieldByInputType } from './fields';

const levelInputTypes = [
  TradingInputType.Pips,
  TradingInputType.Price,
  TradingInputType.HomeCurrency,
  TradingInputType.Percent,
] as const;

/** Returns the unit of the take profit or stop loss input that was focused, edited or cleared. */
export function getFieldName(change: SegmentChange): RiskManagementField | undefined {
  const input = levelInputTypes.find((key) => change.lastModified === key || key in change);
  return input && fieldByInputType[input];
}
