import { type LocaleRecord } from '~/design-system';
import { type RiskManagementValidity } from '../../risk-management/levels/RiskManagementState';

type LevelError = NonNullable<RiskManagementValidity['levelError']>;

const levelNameKeys = { takeProfit: 'take_profit', stopLoss: 'stop_loss' } as const;

/** Returns why a level can't be sent. The message names the level if its price is missing. */
export function getLevelErrorMessage({ leg, message }: LevelError, lang: LocaleRecord['lang']): string {
  const missing = lang('price_missing');
  return message && message !== missing ? message : `${lang(levelNameKeys[leg])}: ${missing}`;
}
