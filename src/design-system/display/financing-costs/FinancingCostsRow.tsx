import { type Numeric } from '../../foundations/locale/numbers';
import { useLocale } from '../../foundations/locale/useLocale';
import { TextSize, TextVariant } from '../../foundations/text/enumerations';
import { Text } from '../../foundations/text/Text';
import { CostDetailRow } from './CostDetailRow';

export const ANNUALIZED_RATE_DECIMALS = 2;
export const TODAY_ESTIMATED_COST = 3;

export interface FinancingCostsRowProps {
  headerLabel: string;
  ratePercent: Numeric;
  /** Above zero the account is credited. */
  estimatedDailyCost: Numeric;
  /** The size of the position that the estimate is for. */
  estimatedDailyCostUnits: Numeric;
  homeCurrency: string;
}

/** What holding a position of one side costs. */
export function FinancingCostsRow({
  headerLabel,
  ratePercent,
  estimatedDailyCost,
  estimatedDailyCostUnits,
  homeCurrency,
}: FinancingCostsRowProps) {
  const { lang, num } = useLocale();
  const cost = Number(estimatedDailyCost);
  const creditOrCharge = lang(cost > 0 ? 'cost_credit' : 'cost_charge');
  const rateText = num(ratePercent, ANNUALIZED_RATE_DECIMALS);
  const costText = num(Math.abs(cost), TODAY_ESTIMATED_COST);
  return (
    <>
      <Text size={TextSize.size12} variant={TextVariant.Secondary}>
        {headerLabel}
      </Text>
      <CostDetailRow label={lang('annualised_rate_label')} value={rateText ? `${rateText}%` : '-'} />
      <CostDetailRow
        label={lang('estimated_daily_cost_label')}
        value={costText ? [costText, homeCurrency, creditOrCharge].filter(Boolean).join(' ') : '-'}
        units={estimatedDailyCostUnits}
      />
    </>
  );
}
