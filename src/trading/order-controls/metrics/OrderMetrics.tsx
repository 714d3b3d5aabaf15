import { type ComponentType, type ReactNode } from 'react';
import { Text, TextSize, TextVariant, TextWeight, useLocale } from '~/design-system';
import { useLiveAccountValue } from '../../data/account/accountUpdateStore';
import { selectDependingOnSymbolType } from '../../data/formatting/symbols';
import { MetricRow, MetricRowLast, MetricsSection, MetricValueGroup } from '../input-row/orderControlLayout';

type Props = { currency?: string; onePipValue?: number; tradeValue?: number; symbol?: string };

/** Pip value, trade value and available margin for the current order, in the account currency. */
export function OrderMetrics({ currency = '', onePipValue, tradeValue, symbol }: Props) {
  const { lang, num } = useLocale();
  const marginAvailable = useLiveAccountValue(({ margin }) => margin?.marginAvailable);
  const formatOptional = (value: number | null | undefined, format: (value: number) => string) =>
    value == null || !Number.isFinite(value) ? '—' : format(value);
  const formatMoney = (value: number) => num(value, 2);
  return (
    <MetricsSection>
      <Metric
        label={lang(selectDependingOnSymbolType(symbol, { lots: 'pip_value', cfd: 'point_value' }))}
        value={formatOptional(onePipValue, formatMoney)}
        currency={currency}
      />
      <Metric label={lang('trade_value')} value={formatOptional(tradeValue, formatMoney)} currency={currency} />
      <Metric
        label={lang('margin_available')}
        value={formatOptional(marginAvailable, formatMoney)}
        currency={currency}
        Row={MetricRowLast}
      />
    </MetricsSection>
  );
}

type MetricProps = {
  label: string;
  value: string;
  currency: string;
  Row?: ComponentType<{ children: ReactNode }>;
};

const Metric = ({ label, value, currency, Row = MetricRow }: MetricProps) => (
  <Row>
    <Text size={TextSize.size13} variant={TextVariant.Secondary}>
      {label}
    </Text>
    <MetricValueGroup>
      <Text size={TextSize.size13} weight={TextWeight.Bold}>
        {value}
      </Text>
      <Text size={TextSize.size13}> {currency}</Text>
    </MetricValueGroup>
  </Row>
);
