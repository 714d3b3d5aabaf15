import { StyleSheet, View } from 'react-native';
import { getTimeZoneLabel } from '~/platform/getTimeZoneLabel';
import { Divider } from '../../foundations/divider/Divider';
import { type Numeric } from '../../foundations/locale/numbers';
import { useLocale } from '../../foundations/locale/useLocale';
import { TextSize } from '../../foundations/text/enumerations';
import { Text } from '../../foundations/text/Text';
import { GridBasis } from '../../foundations/theme/grid';
import { Accordion } from '../accordion/Accordion';
import { FinancingCostsCommission } from './FinancingCostsCommission';
import { FinancingCostsRow } from './FinancingCostsRow';

export interface FinancingCostsProps {
  estimatedDailyFinancingCost: {
    nextDailyAccountFinancingTime: string | number;
    /** Position size on which the estimates are based. */
    units: Numeric;
    /** Positive amounts are credited to the account. */
    homeCurrency: { longAmount: Numeric; shortAmount: Numeric; currency: string };
  };
  /** Annual rate, as a percentage. */
  longRatePercent: Numeric;
  shortRatePercent: Numeric;
  commission?: { commission: Numeric; unitsTraded: Numeric; minimumCommission: Numeric };
}

/** Overnight financing costs for long and short positions, and the trading commission. */
export function FinancingCosts({
  estimatedDailyFinancingCost: { nextDailyAccountFinancingTime, units, homeCurrency },
  longRatePercent,
  shortRatePercent,
  commission,
}: FinancingCostsProps) {
  const { lang } = useLocale();
  const { longAmount, shortAmount, currency } = homeCurrency;
  const commonProps = { estimatedDailyCostUnits: units, homeCurrency: currency };
  const applyTime = formatTimeOfDay(nextDailyAccountFinancingTime);
  return (
    <View>
      <Accordion headerLabel={lang('financing_costs')} isExpanded showBottomBorder={false}>
        {applyTime !== undefined && (
          <Text size={TextSize.size12} style={styles.block}>
            {lang('financing_costs_apply_time', { applyTime })}
          </Text>
        )}
        <View style={styles.block}>
          <FinancingCostsRow
            {...commonProps}
            headerLabel={lang('buy')}
            ratePercent={longRatePercent}
            estimatedDailyCost={longAmount}
          />
        </View>
        <View style={styles.block}>
          <FinancingCostsRow
            {...commonProps}
            headerLabel={lang('sell')}
            ratePercent={shortRatePercent}
            estimatedDailyCost={shortAmount}
          />
        </View>
        {commission && (
          <View style={styles.block}>
            <FinancingCostsCommission
              commission={commission.commission}
              commissionUnits={commission.unitsTraded}
              minimumCommission={commission.minimumCommission}
              homeCurrency={currency}
            />
          </View>
        )}
      </Accordion>
      <Divider margin={[1, 0, 0]} />
    </View>
  );
}

/** Formats a time in 24-hour format for the device's time zone and locale, regardless of the app's language. */
function formatTimeOfDay(timestamp: string | number) {
  const time = new Date(timestamp).getTime();
  if (Number.isNaN(time)) return undefined;
  const formatter = new Intl.DateTimeFormat(undefined, { hour: '2-digit', minute: '2-digit', hourCycle: 'h23' });
  return `${formatter.format(time)} ${getTimeZoneLabel(undefined, time)}`;
}

const styles = StyleSheet.create({
  block: { paddingTop: GridBasis },
});
