import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  Badge,
  BadgeType,
  DateFormat,
  GridBasis,
  QuantityUnit,
  type ReasonForClosing,
  Text,
  TextSize,
  TradeLabelType,
  TextVariant,
  TextWeight,
  useLocale,
} from '~/design-system';
import { calculatePrecision } from '../../data/calculations/orderUtilities';
import { selectDependingOnSymbolType } from '../../data/formatting/symbols';
import { MainContainer } from './MainContainer';
import { tradeSummaryStyles } from './tradeSummaryStyles';

type Props = {
  /** The closed trade's. */
  id: string;
  /** The closing transaction's. */
  dealId?: string;
  type: ReasonForClosing;
  /** Its display name. */
  instrument: string;
  instrumentSymbol: string;
  profit?: number;
  /** Of the deal that closed it. */
  side: typeof TradeLabelType.Buy | typeof TradeLabelType.Sell;
  quantity: { type: QuantityUnit; value: number };
  /** At which it closed, and at which it had opened. */
  price: number;
  pricePosition: number;
  creationTime: string | number;
  minTradeSize?: number;
  testID?: string;
};

/** A closed trade: why and at what price it ended, and what it brought. */
export function ClosedTradeSummary({
  id,
  dealId,
  type,
  instrument,
  instrumentSymbol,
  profit = 0,
  side,
  quantity,
  price,
  pricePosition,
  creationTime,
  minTradeSize,
  testID,
}: Props) {
  const { lang, num, date } = useLocale();
  const unit =
    quantity.type === QuantityUnit.Lots
      ? selectDependingOnSymbolType(instrumentSymbol, { lots: 'x_lots', cfd: 'x_shareCfds', etf: 'x_etfCfds' } as const)
      : 'x_units';
  const amount = num(Math.abs(quantity.value), calculatePrecision(minTradeSize, instrumentSymbol));
  const isBuy = side === TradeLabelType.Buy;
  return (
    <MainContainer testID={testID}>
      <Row>
        <Text weight={TextWeight.Bold} style={styles.title}>{`${lang(type)} ${instrument}`}</Text>
        <Text weight={TextWeight.Bold} variant={profit < 0 ? TextVariant.Error : TextVariant.Success}>
          {num(profit, 2, true)}
        </Text>
      </Row>
      <Row>
        <View style={styles.deal}>
          <Badge
            label={lang(isBuy ? 'buy' : 'sell').toUpperCase()}
            type={isBuy ? BadgeType.Success : BadgeType.Error}
          />
          <Text size={TextSize.size14}>{`${lang(unit, { amount, count: quantity.value })} @${price}`}</Text>
        </View>
      </Row>
      <Row>
        <Detail>{`${lang('open_price')}: ${pricePosition}`}</Detail>
        {!!dealId && <Detail>{`${lang('deal_id')}: ${dealId}`}</Detail>}
      </Row>
      <Row isLast>
        <Detail>{date(creationTime, DateFormat.DateAbrvTime)}</Detail>
        <Detail>{`${lang('ticket')}: ${id}`}</Detail>
      </Row>
    </MainContainer>
  );
}

const Row = ({ isLast = false, children }: { isLast?: boolean; children: ReactNode }) => (
  <View style={[tradeSummaryStyles.headerRow, !isLast && styles.row]}>{children}</View>
);

const Detail = ({ children }: { children: string }) => (
  <Text size={TextSize.size14} variant={TextVariant.Secondary}>
    {children}
  </Text>
);

const styles = StyleSheet.create({
  row: { marginBottom: GridBasis },
  title: { flexShrink: 1 },
  deal: { flexDirection: 'row', alignItems: 'center', gap: GridBasis },
});
