import {
  DateFormat,
  type QuantityUnit,
  type ReasonForClosing,
  Side,
  Text,
  TextSize,
  TradeLabelType,
  useLocale,
} from '~/design-system';
import { Detail, Figure, Line, Title } from '../summary-card/lines';
import { MainContainer } from '../summary-card/MainContainer';
import { quantityLabel } from '../summary-card/quantityLabel';
import { SideBadge } from '../summary-card/SideBadge';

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
  /** The trade's own. */
  side: typeof TradeLabelType.Buy | typeof TradeLabelType.Sell;
  quantity: { type: QuantityUnit; value: number };
  /** At which it closed, and at which it had opened. */
  price: number;
  pricePosition: number;
  /** Decimals of the prices; without it they keep their own. */
  precision?: number;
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
  instrumentSymbol: symbol,
  profit = 0,
  side,
  quantity,
  price,
  pricePosition,
  precision,
  creationTime,
  minTradeSize,
  testID,
}: Props) {
  const locale = useLocale();
  const { lang, num, date } = locale;
  const label = quantityLabel(quantity, { symbol, minTradeSize }, locale);
  return (
    <MainContainer testID={testID}>
      <Line
        start={<Title>{`${lang(type)} ${instrument}`}</Title>}
        end={<Figure text={num(profit, 2, true)} sign={profit} />}
      />
      <Line
        start={
          <>
            <SideBadge side={side === TradeLabelType.Buy ? Side.Buy : Side.Sell} />
            <Text size={TextSize.size14}>{`${label} @${num(price, precision)}`}</Text>
          </>
        }
      />
      <Line
        start={<Detail>{`${lang('open_price')}: ${num(pricePosition, precision)}`}</Detail>}
        end={!!dealId && <Detail>{`${lang('deal_id')}: ${dealId}`}</Detail>}
      />
      <Line
        isLast
        start={<Detail>{date(creationTime, DateFormat.DateAbrvTime)}</Detail>}
        end={<Detail>{`${lang('ticket')}: ${id}`}</Detail>}
      />
    </MainContainer>
  );
}
