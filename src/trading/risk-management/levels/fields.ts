import { TradingInputType } from '~/design-system';
import { type RiskManagementField } from '../../data/enumerations/trading';

export const inputTypeByField: Record<RiskManagementField, TradingInputType> = {
  PIPS: TradingInputType.Pips,
  PRICE: TradingInputType.Price,
  PROFIT: TradingInputType.HomeCurrency,
  BALANCE: TradingInputType.Percent,
};

export const fieldByInputType: Record<TradingInputType, RiskManagementField> = {
  [TradingInputType.Pips]: 'PIPS',
  [TradingInputType.Price]: 'PRICE',
  [TradingInputType.HomeCurrency]: 'PROFIT',
  [TradingInputType.Percent]: 'BALANCE',
};
