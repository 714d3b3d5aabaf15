import {
  Badge,
  BadgeType,
  DateFormat,
  DEFAULT_CURRENCY_DECIMALS,
  DEFAULT_INSTRUMENT_PRECISION,
  Text,
  TextSize,
  TradeLabelType,
  useLocale,
} from '~/design-system';
import { Detail, Figure, Line, Title } from '../summary-card/lines';
import { MainContainer } from '../summary-card/MainContainer';
import { type DisplayQuantity, quantityLabel } from '../summary-card/quantityLabel';

export type ActivitySummaryProps = {
  id: string | number;
  /** Of a booking without a trade. */
  refID?: string;
  /** The instrument's name, or what the booking was for. */
  instrumentName: string;
  instrumentSymbol?: string;
  transactionType: TradeLabelType;
  /** At which it was bought or sold. */
  closePrice: number;
  /** What it brought to the account. */
  profitLoss: number;
  quantity?: DisplayQuantity;
  minTradeSize?: number;
  takeProfit?: number | null;
  stopLoss?: number | null;
  commission?: number | null;
  execDate?: number | string;
  testID?: string;
};

const badges: Partial<Record<TradeLabelType, BadgeType>> = {
  [TradeLabelType.Buy]: BadgeType.Success,
  [TradeLabelType.Sell]: BadgeType.Error,
};

/** One booking of the account: a fill of a trade, or money that came or went. */
export function ActivitySummary({
  id,
  refID,
  instrumentName,
  instrumentSymbol,
  transactionType,
  closePrice,
  profitLoss,
  quantity,
  minTradeSize,
  takeProfit,
  stopLoss,
  commission,
  execDate,
  testID,
}: ActivitySummaryProps) {
  const locale = useLocale();
  const { lang, num, date } = locale;
  const price = (value: number) => num(value, DEFAULT_INSTRUMENT_PRECISION);
  const label = quantity && quantityLabel(quantity, { symbol: instrumentSymbol, minTradeSize }, locale);
  const isFill = transactionType in badges;
  return (
    <MainContainer testID={testID}>
      <Line
        start={<Title>{label ? `${instrumentName} ${label}` : instrumentName}</Title>}
        end={<Figure text={num(profitLoss, DEFAULT_CURRENCY_DECIMALS, true)} sign={profitLoss} />}
      />
      <Line
        start={
          <>
            {transactionType !== TradeLabelType.None && (
              <Badge label={lang(transactionType)} type={badges[transactionType] ?? BadgeType.Info} />
            )}
            {(!!closePrice || !!refID) && (
              <Text size={TextSize.size14}>{isFill ? `@${price(closePrice)}` : `#${refID ?? ''}`}</Text>
            )}
          </>
        }
      />
      {!!takeProfit && <Detail>{`${lang('take_profit')}: ${price(takeProfit)}`}</Detail>}
      {!!stopLoss && <Detail>{`${lang('stop_loss')}: ${price(stopLoss)}`}</Detail>}
      {!!commission && <Detail>{`${lang('commission')}: ${num(commission)}`}</Detail>}
      <Line
        isLast
        start={<Detail>{date(execDate, DateFormat.DateAbrvTime)}</Detail>}
        end={<Detail>{`${lang('deal_id')}: ${id}`}</Detail>}
      />
    </MainContainer>
  );
}
