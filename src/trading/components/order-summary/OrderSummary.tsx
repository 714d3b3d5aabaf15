import {
  ChevronDirection,
  DateFormat,
  DEFAULT_INSTRUMENT_PRECISION,
  DEFAULT_PIPS_DECIMALS,
  type OrderType,
  type PriceMovement,
  type Side,
  useLocale,
} from '~/design-system';
import { selectDependingOnSymbolType } from '../../data/formatting/symbols';
import { CardButton } from '../summary-card/CardButton';
import { Chevron } from '../summary-card/Chevron';
import { Detail, GuaranteeMark, Line, Title } from '../summary-card/lines';
import { PriceLine } from '../summary-card/PriceLine';
import { type DisplayQuantity, quantityLabel } from '../summary-card/quantityLabel';
import { waitingKeyOf } from './orderTexts';

export type OrderSummaryProps = {
  id: string;
  instrumentName: string;
  /** The instrument's id. */
  symbol?: string;
  side: Side;
  orderType: OrderType;
  quantity: DisplayQuantity;
  minTradeSize?: number;
  /** The order's own. */
  entryPrice: number;
  /** Of the market, on the order's side. */
  currentPrice?: number;
  currentPriceMovement?: PriceMovement;
  /** How far the two lie apart, in pips or points. */
  distance?: number;
  takeProfitPrice?: number | null;
  stopLossPrice?: number | null;
  trailingStopPrice?: number;
  isGSLO?: boolean;
  hideTrailingStopPrice?: boolean;
  expiryDate?: number | string | null;
  /** Decimals of the prices. */
  precision?: number;
  chevronDirection?: ChevronDirection;
  onOrderPress?: () => void;
  testID?: string;
};

/** The record with its figures as texts. */
function useData(order: OrderSummaryProps) {
  const locale = useLocale();
  const { lang, num, date } = locale;
  const price = (value: number | null | undefined) =>
    num(value, order.precision ?? DEFAULT_INSTRUMENT_PRECISION) || '-';
  return {
    localizedData: {
      ...order,
      orderTypeT: lang(waitingKeyOf(order.orderType)).toUpperCase(),
      quantityT: quantityLabel(order.quantity, order, locale),
      entryPriceT: price(order.entryPrice),
      currentPriceT: num(order.currentPrice, order.precision ?? DEFAULT_INSTRUMENT_PRECISION),
      takeProfitPriceT: price(order.takeProfitPrice),
      stopLossPriceT: price(order.stopLossPrice),
      trailingStopPriceT: price(order.trailingStopPrice),
      distanceT: num(order.distance, DEFAULT_PIPS_DECIMALS) || '-',
      expiryDateT: date(order.expiryDate, DateFormat.DateAbrvTime) || '-',
    },
  };
}

/** A pending order in the older design. It shows the figures that it is given. */
export function OrderSummary(props: OrderSummaryProps) {
  const { localizedData: order } = useData(props);
  const { lang } = useLocale();
  const { chevronDirection = ChevronDirection.None } = order;
  const away = selectDependingOnSymbolType<'points_away' | 'pips_away'>(order.symbol, {
    lots: 'pips_away',
    cfd: 'points_away',
  });
  return (
    <CardButton
      onPress={order.onOrderPress}
      isExpanded={chevronDirection === ChevronDirection.Up}
      testID={order.testID}
    >
      <Line
        start={<Title>{`${order.instrumentName}  ${order.quantityT}`}</Title>}
        end={<Title>{order.distanceT}</Title>}
      />
      <Line
        start={<PriceLine {...order} label={order.orderTypeT} openPriceT={order.entryPriceT} />}
        end={<Detail>{lang(away)}</Detail>}
      />
      <Line start={<Detail>{`${lang('take_profit')}: ${order.takeProfitPriceT}`}</Detail>} />
      <Line
        start={
          <Detail>
            {`${lang('stop_loss')}: `}
            {order.isGSLO && <GuaranteeMark />}
            {order.stopLossPriceT}
          </Detail>
        }
      />
      {!order.hideTrailingStopPrice && (
        <Line start={<Detail>{`${lang('trailing_stop')}: ${order.trailingStopPriceT}`}</Detail>} />
      )}
      <Line
        isLast
        wraps
        start={<Detail>{`${lang('expiry')}: ${order.expiryDateT}`}</Detail>}
        end={
          <>
            <Detail>{`${lang('ticket')} ${order.id}`}</Detail>
            <Chevron direction={chevronDirection} />
          </>
        }
      />
    </CardButton>
  );
}
