import { type LocaleRecord } from '~/design-system';
import { type RiskManagementValidity } from '../../risk-management/levels/RiskManagementState';

type LevelError = NonNullable<RiskManagementValidity['levelError']>;

const levelNameKeys = { takeProfit: 'take_profit', stopLoss: 'stop_loss' } as const;

/**
 * Returns the error message for an invalid take profit or stop loss. If the price is missing, the message starts with
 * "Take Profit" or "Stop Loss".
 */
export function getLevelErrorMessage({ leg, message }: LevelError, lang: LocaleRecord['lang']): string {
  const missing = lang('price_missing');
  return message && message !== missing ? message : `${lang(levelNameKeys[leg])}: ${missing}`;
}
