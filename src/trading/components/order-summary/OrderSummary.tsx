/*
 * Shows a pending order as a pressable card with its quantity, prices, stops, expiry and ticket
 * number. `useData` first turns the raw numbers and dates into strings whose names end in "T", and
 * the component then only arranges them. Unlike the history cards, it keeps the rows of missing
 * values and fills them with a dash, so the card's height hardly depends on the order. Expansion
 * is controlled by the caller through `chevronDirection`.
 */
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
import { PressableCard } from '../summary-card/PressableCard';
import { Chevron } from '../summary-card/Chevron';
import { CardRow, CardSecondaryText, CardTitle, GuaranteedStopBadge } from '../summary-card/cardParts';
import { SideAndPricesRow } from '../summary-card/SideAndPricesRow';
import { type DisplayQuantity, formatQuantityWithUnit } from '../summary-card/formatQuantityWithUnit';
import { getPendingTypeMessageKey } from './orderMessageKeys';

export type OrderSummaryProps = {
  id: string;
  instrumentName: string;
  /** Instrument ID. */
  symbol?: string;
  side: Side;
  orderType: OrderType;
  quantity: DisplayQuantity;
  /**
   * Passed to `formatQuantityWithUnit` with the rest of the order.
   */
  minTradeSize?: number;
  entryPrice: number;
  /** Market price for the order's side. */
  currentPrice?: number;
  /**
   * Reaches `SideAndPricesRow` through the spread of the order.
   */
  currentPriceMovement?: PriceMovement;
  /** Distance between `entryPrice` and `currentPrice` in pips or points. */
  distance?: number;
  takeProfitPrice?: number | null;
  stopLossPrice?: number | null;
  trailingStopPrice?: number;
  /**
   * Whether to show the guaranteed stop badge in front of the stop loss price.
   */
  isGSLO?: boolean;
  /**
   * Removes the whole row. Without it, a missing trailing stop is shown as "-".
   */
  hideTrailingStopPrice?: boolean;
  expiryDate?: number | string | null;
  /** Number of decimal places for prices. */
  precision?: number;
  /**
   * `Up` also marks the card as expanded. Defaults to `None`.
   */
  chevronDirection?: ChevronDirection;
  onOrderPress?: () => void;
  testID?: string;
};

/** Returns the order with its formatted values. */
function useData(order: OrderSummaryProps) {
  const locale = useLocale();
  const { lang, num, date } = locale;
  // An empty result becomes "-". The precision falls back only if it is null or undefined, so 0
  // decimal places remain possible.
  const price = (value: number | null | undefined) =>
    num(value, order.precision ?? DEFAULT_INSTRUMENT_PRECISION) || '-';
  // The raw fields are kept next to the formatted ones, because the card still needs values such
  // as `side`, `symbol` and `isGSLO`. `currentPriceT` has no dash as a fallback, so
  // `SideAndPricesRow` receives the result of `num` as it is.
  return {
    localizedData: {
      ...order,
      orderTypeT: lang(getPendingTypeMessageKey(order.orderType)).toUpperCase(),
      quantityT: formatQuantityWithUnit(order.quantity, order, locale),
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

/** Card for a pending order in the older design, without live updates. */
export function OrderSummary(props: OrderSummaryProps) {
  const { localizedData: order } = useData(props);
  const { lang } = useLocale();
  const { chevronDirection = ChevronDirection.None } = order;
  // The type argument limits the result to these two message keys, so that `lang` accepts it. The
  // label is chosen by symbol only and doesn't depend on whether `distance` is set.
  const distanceLabelKey = selectDependingOnSymbolType<'points_away' | 'pips_away'>(order.symbol, {
    lots: 'pips_away',
    cfd: 'points_away',
  });
  return (
    <PressableCard
      onPress={order.onOrderPress}
      isExpanded={chevronDirection === ChevronDirection.Up}
      testID={order.testID}
    >
      <CardRow
        start={<CardTitle>{`${order.instrumentName}  ${order.quantityT}`}</CardTitle>}
        end={<CardTitle>{order.distanceT}</CardTitle>}
      />
      <CardRow
        start={<SideAndPricesRow {...order} label={order.orderTypeT} openPriceT={order.entryPriceT} />}
        end={<CardSecondaryText>{lang(distanceLabelKey)}</CardSecondaryText>}
      />
      <CardRow start={<CardSecondaryText>{`${lang('take_profit')}: ${order.takeProfitPriceT}`}</CardSecondaryText>} />
      <CardRow
        start={
          <CardSecondaryText>
            {`${lang('stop_loss')}: `}
            {order.isGSLO && <GuaranteedStopBadge />}
            {order.stopLossPriceT}
          </CardSecondaryText>
        }
      />
      {!order.hideTrailingStopPrice && (
        <CardRow
          start={<CardSecondaryText>{`${lang('trailing_stop')}: ${order.trailingStopPriceT}`}</CardSecondaryText>}
        />
      )}
      <CardRow
        isLast
        wraps
        start={<CardSecondaryText>{`${lang('expiry')}: ${order.expiryDateT}`}</CardSecondaryText>}
        end={
          <>
            <CardSecondaryText>{`${lang('ticket')} ${order.id}`}</CardSecondaryText>
            <Chevron direction={chevronDirection} />
          </>
        }
      />
    </PressableCard>
  );
}
