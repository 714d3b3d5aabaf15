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
  /** Positive amounts are credited to the account. */
  estimatedDailyCost: Numeric;
  /** Position size on which the estimate is based. */
  estimatedDailyCostUnits: Numeric;
  homeCurrency: string;
}

/** Financing costs for either a long or a short position. */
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
