import { type Numeric } from '../../foundations/locale/numbers';
import { useLocale } from '../../foundations/locale/useLocale';
import { CostDetailRow } from './CostDetailRow';

export interface FinancingCostsCommissionProps {
  commission: Numeric;
  /** Number of units that the commission refers to. */
  commissionUnits: Numeric;
  minimumCommission: Numeric;
  homeCurrency: string;
}

export function FinancingCostsCommission({
  commission,
  commissionUnits,
  minimumCommission,
  homeCurrency,
}: FinancingCostsCommissionProps) {
  const { lang, num } = useLocale();
  return (
    <>
      <CostDetailRow label={lang('commission')} value={`${num(commission)} ${homeCurrency}`} units={commissionUnits} />
      <CostDetailRow label={lang('minimum_commission')} value={`${num(minimumCommission)} ${homeCurrency}`} />
    </>
  );
}
